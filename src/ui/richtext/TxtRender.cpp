/*
 * Wraps a text field and reserves the room for elements by giving placeholder characters a size
 * and a letter spacing of their own. Changes made through the setters note the new length at once.
 * In an input field the player's changes arrive by event instead, and `edited` compares the
 * lengths to find out what to tell the element layer.
 */
#include "ui/richtext/TxtRender.h"

#include "runtime/display/Stage.h"
#include "runtime/objects/Numbers.h"

namespace ui {

using runtime::Event;
using runtime::TextField;
using runtime::TextFormat;
using runtime::TextInputEvent;

// One UTF-16 unit but three bytes in UTF-8, so an index into the text is no offset into the
// string.
const std::string TxtRender::Placeholder = "\u3000";

TxtRender::TxtRender() {
  _field->setSelectable(false);
  _field->setMultiline(true);
  _field->setWordWrap(true);
  _field->setAutoSize(TextField::AutoSize::Left);
  _field->setRefused(Placeholder);
  recoverDefaultFormat();
  _measured->setText(Placeholder);
}

void TxtRender::destroy() {
  // Takes off the listeners that an input field has.
  setType(DYNAMIC);
  clear();
  _field->removeFromParent();
  _eleRender = nullptr;
}

void TxtRender::setDefaultTextFormat(const TextFormat& format) {
  _defaultTextFormat = format;
  // Placeholders carry a letter spacing of their own, so the default states its 0 instead of
  // leaving it open.
  if (!format.letterSpacing) _defaultTextFormat.letterSpacing = 0;
  if (format.color) _placeholderColor = *format.color;
  // `calcPlaceholderFormat` names no font, so the measuring field gets it here.
  _measured->setTextFormat({.font = format.font});
  recoverDefaultFormat();
}

// Text

void TxtRender::setText(const std::string& text) {
  _field->setText(text);
  _length = length();
}
void TxtRender::setHtmlText(const std::string& html) {
  _field->setHtmlText(html);
  _length = length();
}
void TxtRender::appendText(const std::string& newText) {
  replaceText(length(), length(), newText);
}
void TxtRender::replaceText(int beginIndex, int endIndex, const std::string& newText) {
  _field->replaceText(beginIndex, endIndex, newText);
  _length = length();
}

// Placeholders

TextFormat TxtRender::calcPlaceholderFormat(double width, double height) const {
  TextFormat format{.size = height + 2 * _placeholderMarginV,
                    .color = _placeholderColor,
                    .bold = false,
                    .italic = false,
                    .underline = false};
  _measured->setTextFormat(format);
  // The spacing fills what the character lacks: an element 40 wide, a placeholder of 24 and a
  // margin of 1 give 18. It turns negative for an element narrower than the character. It is set
  // after measuring, so it does not count itself.
  format.letterSpacing = width - _measured->getLineMetrics(0).width + 2 * _placeholderMarginH;
  return format;
}

bool TxtRender::isElementAt(int index) const {
  std::u16string units = runtime::toUtf16(text());
  return index >= 0 && index < length() && units[index] == u'\u3000';
}

// Input

void TxtRender::setType(const std::string& type) {
  // The same type again must not add the listeners twice.
  if (std::exchange(_type, type) == type) return;
  bool input = type == INPUT;
  _field->setEditable(input);
  _field->setAutoSize(input ? TextField::AutoSize::None : TextField::AutoSize::Left);
  auto listen = [&](const char* event, auto method) {
    input ? _field->on(event, {this, method}) : _field->off(event, {this, method});
  };
  listen(TextInputEvent::Input, &TxtRender::recoverDefaultFormat);
  listen(Event::Change, &TxtRender::edited);
}

/// The player typed, deleted, or both; the caret stands behind what is new.
void TxtRender::edited() {
  int change = length() - std::exchange(_length, length()), caret = caretIndex();
  core::Ref<IRichTextELERender> elements = _eleRender.lock();
  if (!elements) return;
  // Example: of 10 characters, 4 to 6 are selected and one is typed. The length is 8, the change
  // -2 and the caret 5, so the elements at 5 and 6 go here. The one at 4 was overwritten and goes
  // in the loop below.
  for (int gone = caret; gone < caret - change; ++gone) elements->removeElement(gone);
  elements->adjustElementsIndex(caret - 1, change);
  for (int typed = 0; typed < caret; ++typed) {  // over a marked element
    // `isElementAt` converts the whole text, so it is asked only where an element is known.
    if (elements->getElement(typed) && !isElementAt(typed)) elements->removeElement(typed);
  }
  elements->update();
}

void TxtRender::getFoucs() {
  if (_field->stage()) _field->stage()->setFocus(_field.get());
}

}  // namespace ui
