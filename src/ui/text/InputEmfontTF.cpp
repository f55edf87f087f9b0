/*
 * Wraps a field that the player types in and chooses its font for the content that is about to be
 * there. Typed input comes through typed, other text through the setters, and all of it reaches
 * updateFont before the field changes. On Android, keyboard and focus events also move the screen
 * through makeRoom and resetRoom. After destroy there is no field, and the text methods do nothing
 * or return an empty text.
 */
#include "ui/text/InputEmfontTF.h"

#include <cmath>
#include <limits>

#include "core/Mobile.h"
#include "core/SystemMgr.h"
#include "core/utilities/StringUtil.h"
#include "core/views/DisplayObjectUtil.h"
#include "ui/text/FontEmbed.h"

namespace ui {

using core::Mobile;
using runtime::Event;
using runtime::TextInputEvent;

InputEmfontTF::InputEmfontTF(runtime::Ref<runtime::TextField> inputTxt) : _tf(std::move(inputTxt)) {
  if (!_tf) return;
  if (Mobile::isAndroid()) {
    // Tells destroy that there are keyboard listeners to take off.
    _movesScreen = true;
    _tf->setNeedsSoftKeyboard(true);
    _tf->on(Event::SoftKeyboardActivate, {this, &InputEmfontTF::makeRoom});
    _tf->on(Event::FocusIn, {this, &InputEmfontTF::makeRoom});  // the keyboard may be there already
    _tf->on(Event::SoftKeyboardDeactivate, {this, &InputEmfontTF::resetRoom});
    _tf->on(Event::FocusOut, {this, &InputEmfontTF::resetRoom});
  }
  // The flag starts as false, so this call both switches the own font on and adds the input
  // listener. Text that the field already holds gets its font here too.
  setUseEmbedFont(true);
}

void InputEmfontTF::setUseEmbedFont(bool use) {
  _useEmbedFont = use;
  if (!_tf) return;
  if (_tf->length() > 0) updateFont(_tf->text());
  if (use) {  // before anybody else hears of the input
    _tf->on(TextInputEvent::Input, {this, &InputEmfontTF::typed}, std::numeric_limits<int>::max());
  } else {
    _tf->off(TextInputEvent::Input, {this, &InputEmfontTF::typed});
  }
}

void InputEmfontTF::updateFont(const std::string& content) {
  if (_useEmbedFont) {
    FontEmbed::setFontByContent(*_tf, content);
  } else {
    core::DisplayObjectUtil::revertFont(*_tf, FontEmbed::DEFAULT_FONT);
  }
}

void InputEmfontTF::typed(Event& event) {
  // The new characters are put at the end wherever the cursor stands, as their place makes no
  // difference to whether the font has them all.
  if (_tf) updateFont(_tf->text() + dynamic_cast<TextInputEvent&>(event).text);
}

std::string InputEmfontTF::text() const {
  return _tf ? _tf->text() : "";
}

void InputEmfontTF::setText(const std::string& text) {
  if (!_tf) return;
  updateFont(text);
  _tf->setText(text);
}

std::string InputEmfontTF::htmlText() const {
  return _tf ? _tf->htmlText() : "";
}

void InputEmfontTF::setHtmlText(const std::string& html) {
  if (!_tf) return;
  updateFont(core::StringUtil::removeHTML(html));
  _tf->setHtmlText(html);
}

void InputEmfontTF::appendText(const std::string& newText) {
  if (!_tf) return;
  updateFont(_tf->text() + newText);
  _tf->appendText(newText);
}

/// Moves the screen up by the keyboard's height when that covers the field. All on the stage, whose
/// pixels are smaller than the screen's where that is scaled.
void InputEmfontTF::makeRoom() {
  const runtime::Stage* stage = _tf ? _tf->stage() : nullptr;
  if (!stage) return;
  double keyboard = std::trunc(stage->softKeyboard().height);
  // With a stage 800 high and a keyboard of 300, a field whose bottom is at 450 stays, since 750
  // fits. One at 700 would need 1000, so the root goes up by the full 300, not just by the 200
  // that are lacking.
  if (_tf->getBounds(nullptr).bottom() + keyboard <= stage->stageHeight()) return;
  Mobile::root()->setY(Mobile::root()->y() - keyboard);
}

// Leaves the way back to setViewPort, so makeRoom need not record how far it moved the root.
void InputEmfontTF::resetRoom() {
  core::Managers::systems().setViewPort();
}

// Dropping the field at the end makes a second call return at once.
void InputEmfontTF::destroy() {
  if (!_tf) return;
  if (_movesScreen) {
    _tf->setNeedsSoftKeyboard(false);
    _tf->off(Event::SoftKeyboardActivate, {this, &InputEmfontTF::makeRoom});
    _tf->off(Event::FocusIn, {this, &InputEmfontTF::makeRoom});
    _tf->off(Event::SoftKeyboardDeactivate, {this, &InputEmfontTF::resetRoom});
    _tf->off(Event::FocusOut, {this, &InputEmfontTF::resetRoom});
  }
  _tf->off(TextInputEvent::Input, {this, &InputEmfontTF::typed});
  _tf = nullptr;
}

}  // namespace ui
