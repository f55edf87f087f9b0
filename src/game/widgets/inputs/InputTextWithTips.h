#pragma once

#include "game/Words.h"
#include "ui/text/InputEmfontTF.h"

namespace game {

/// An input with a hint behind it, which shows just while the field is empty and is never its text.
class InputTextWithTips : public InputEmfontTF {
 public:
  using InputEmfontTF::InputEmfontTF;

  void setText(const std::string& text) override;
  void setHtmlText(const std::string& html) override;
  void appendText(const std::string& newText) override;

  /// Empty before there is a hint.
  std::string tipText() const { return _tip ? _tip->text() : ""; }
  std::string tipHtmlText() const { return _tip ? _tip->htmlText() : ""; }
  void setTipText(const std::string& html);

  void destroy() override;

 private:
  void makeTip();
  void showTip();

  Ref<EmfontTF> _tip;
};

/// Over a text of a skin, which becomes an input; asking again gives the same one.
Ref<InputTextWithTips> inputWithTipIn(const Skin& skin, Skin::Path path, const std::string& tip);

}  // namespace game
