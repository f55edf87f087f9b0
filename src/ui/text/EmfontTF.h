#pragma once

#include "ui/text/BitText.h"

namespace ui {

/// The text of all screens: a text field of a skin, drawn into a picture in its place, in the font
/// that `FontEmbed` chooses for each new text.
///
///     auto name = skin.text("nameTF");
///     name->setText(hero->name);
class EmfontTF : public BitText {
 public:
  using BitText::BitText;

  void setText(const std::string& text) override;
  void setHtmlText(const std::string& html) override;
  /// The appended part alone chooses the font.
  void appendText(const std::string& newText) override;
};

}  // namespace ui
