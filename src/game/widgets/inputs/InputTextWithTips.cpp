/*
 * Shows a faint tip in a text field of its own, so that it does not become part of the input's
 * text. `setTipText` builds that field on first use. From then on setting, appending, typing and
 * losing focus all end in `showTip`, which shows the tip only while the input is empty.
 */
#include "game/widgets/inputs/InputTextWithTips.h"

#include <cmath>

#include "game/widgets/SkinParts.h"
#include "ui/text/TextFieldUtil.h"

namespace game {

void InputTextWithTips::setText(const std::string& text) {
  InputEmfontTF::setText(text);
  showTip();
}

void InputTextWithTips::setHtmlText(const std::string& html) {
  InputEmfontTF::setHtmlText(html);
  showTip();
}

void InputTextWithTips::appendText(const std::string& newText) {
  InputEmfontTF::appendText(newText);
  showTip();
}

void InputTextWithTips::setTipText(const std::string& html) {
  if (!tf()) return;
  if (!_tip) makeTip();
  _tip->setHtmlText(html);
  showTip();
}

void InputTextWithTips::makeTip() {
  constexpr double Faint = 0.55;  // so that nobody takes it for what he wrote
  TextField& input = *tf();
  const Ref<TextField> field = TextFieldUtil::getFilterTextField(0xFFFFFF);
  field->setDefaultTextFormat(input.defaultTextFormat());
  field->setAutoSize(TextField::AutoSize::Left);
  // Centred on the input's height: 40 against 24 moves the tip down by 8.
  field->setPosition(input.x(), input.y() + std::round((input.height() - field->height()) / 2));
  // Taking the input's own index pushes the input up by one, so the tip is drawn beneath it.
  if (Container* parent = input.parent()) parent->addChildAt(field, parent->indexOf(&input));
  _tip = make<EmfontTF>(field);
  _tip->setAlpha(Faint);
  input.on(Event::Change, {this, &InputTextWithTips::showTip});
  input.on(Event::FocusOut, {this, &InputTextWithTips::showTip});
}

void InputTextWithTips::showTip() {
  if (_tip) _tip->setVisible(text().empty());
}

void InputTextWithTips::destroy() {
  InputEmfontTF::destroy();
  dropWatchers();
  // With `_tip` emptied, a later `showTip` does nothing.
  DisplayRemover::removeFromParent(std::exchange(_tip, nullptr));
}

Ref<InputTextWithTips> inputWithTipIn(const Skin& skin, Skin::Path path, const std::string& tip) {
  auto input = keptOrMade<InputTextWithTips>(
      skin, path, [&] { return make<InputTextWithTips>(skin.part<TextField>(path)); });
  if (input->tf()) input->tf()->setEditable(true);
  input->setTipText(tip);
  return input;
}

}  // namespace game
