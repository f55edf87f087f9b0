#pragma once

#include "core/models/ICareData.h"
#include "ui/text/BitText.h"

namespace ui {

/// The text of all screens: a text field of a skin, drawn into a picture in its place, in the font
/// that `FontEmbed` chooses for each new text. Costs in it are red while the player has less.
///
///     auto name = skin.text("nameTF");
///     name->setText(hero->name);
class EmfontTF : public BitText, public core::ICareData {
 public:
  using BitText::BitText;

  /// The html of a cost in one of the player's attributes.
  static std::string costHtml(int attribute, double amount);

  void setText(const std::string& text) override;
  void setHtmlText(const std::string& html) override;
  /// The appended part alone chooses the font.
  void appendText(const std::string& newText) override;

  void updateData(const core::Topics& topics) override;

 private:
  void showHtml(const std::string& html);
  void colorCosts();

  std::string _withCosts;  // the html that was set, if it holds any
  std::string _shown;      // the same with their colours
};

}  // namespace ui
