/*
 * Wraps a skin's text field as an input and takes the field's words as the hint. The hint is
 * ordinary text in the field: a tap or focus empties the field while its text equals the hint, and
 * losing focus may put the hint back. An entry that happens to equal the hint is therefore treated
 * as the hint.
 */
#include "game/widgets/inputs/InputText.h"

#include "game/widgets/SkinParts.h"

namespace game {

void InputText::setSkinByText(const Ref<TextField>& field) {
  // Has to come before `destroy`, which lets go of `_input`.
  if (_input) _input->tf()->removeFromParent();
  destroy();
  _input = make<InputEmfontTF>(field);
  _defaultDesc = field->text();
  field->setEditable(true);
  field->on(PointerEvent::Click, {this, &InputText::tapped});
  field->on(Event::FocusIn, {this, &InputText::tapped});  // the finger may leave it elsewhere
  if (_isAutoReset) field->on(Event::FocusOut, {this, &InputText::left});
}

void InputText::setText(const std::string& text) {
  if (_input) _input->setText(text);
}

void InputText::showHint(const std::string& hint) {
  setText(_defaultDesc = hint);
}

void InputText::emptyOnFocus() {
  if (_input) _input->tf()->on(Event::FocusIn, {this, &InputText::setText, std::string()});
}

void InputText::setMaxChars(int count) {
  if (_input) _input->tf()->setMaxChars(count);
}

void InputText::tapped() {
  if (isInDefaultDesc()) setText("");
}

void InputText::left() {
  if (text().empty()) setText(_defaultDesc);
}

void InputText::destroy() {
  dropWatchers();
  if (const auto input = std::exchange(_input, nullptr)) input->destroy();
}

Ref<InputText> inputIn(const Skin& skin, Skin::Path path, bool isAutoReset) {
  // The maker runs only when nothing is kept for this path yet.
  return keptOrMade<InputText>(skin, path, [&] {
    auto input = make<InputText>(isAutoReset);
    input->setSkinByText(skin.part<TextField>(path));
    return input;
  });
}

}  // namespace game
