/*
 * Turns pointer or touch events into one click for each press and shows the button's state as a
 * frame of its skin. A press runs through onDown and beginPress, which also listens on the stage,
 * so that a release elsewhere ends it too. Then onUp or onOut calls endPress, and onUp alone goes
 * on to dispatch the click. Changes of state pass through stateSetting, which picks the state, and
 * update, which shows its frame. The steps share _isDowned: while it is false, a release brings no
 * click.
 */
#include "ui/buttons/ButtonBase.h"

#include "core/Mobile.h"
#include "core/views/DisplayObjectUtil.h"

namespace ui {

using core::Mobile;
using runtime::Clip;
using runtime::Container;
using runtime::PointerEvent;
using runtime::Ref;
using runtime::Stage;
using runtime::TextField;

// Touch or pointer is decided once, so removeEvents takes off the same event types that addEvents
// put on. The listeners are not added here, because a virtual call in a constructor would not
// reach a subclass's addEvents; onMade adds them.
ButtonBase::ButtonBase()
    : _isUseTouct(Mobile::isMobile() && Mobile::stage() && Mobile::stage()->touchSupported()),
      _clickEvent(runtime::make<ClickEvent>(ClickEvent::BUTTON_CLICK, runtime::Value(), true)) {
  setTouchChildren(false);
}

// Skin and label

void ButtonBase::setSkinByMovie(const Ref<Clip>& movie, bool replace) {
  if (Ref<Clip> old = std::exchange(_content, nullptr)) {
    // The old skin lives on outside the button, so it must not keep the pale tint.
    if (_pale) old->setColorTransform({});
    removeChild(old.get());
  }
  if (!movie) return;
  movie->gotoAndStop(ButtonState::NORMAL);
  _content = movie;
  // The parent has to be read before addChild below makes the button the clip's parent. The button
  // takes the clip's index and position, and the clip goes to 0, 0 inside it, so the picture stays
  // where it was.
  if (Ref<Container> parent = movie->parent(); parent && replace) {
    parent->addChildAt(this, parent->indexOf(movie.get()));
    setPosition(movie->x(), movie->y());
    movie->setPosition(0, 0);
  }
  addChild(movie);
  if (_pale) applyPaleness();
}

void ButtonBase::setLabel(const std::string& label) {
  if (_label == label) return;
  _label = label;
  applyLabel();
}

/// Every frame of the skin may have a text field of its own.
void ButtonBase::applyLabel() {
  if (_label.empty() || !_content || _content->numChildren() < 2) return;
  auto* field = dynamic_cast<TextField*>(_content->childAt(_content->numChildren() - 1));
  if (!field) return;
  field->setSelectable(false);
  field->setTouchable(false);
  if (!_labelFont.empty() && field->defaultTextFormat().font != _labelFont) {
    core::DisplayObjectUtil::embedFont(*field, _labelFont);
  }
  field->setText(_label);
}

// State

void ButtonBase::setEnabled(bool enabled) {
  _enabled = enabled;
  setTouchable(enabled);
  stateSetting();
}

void ButtonBase::setSelected(bool selected) {
  _selected = selected;
  stateSetting();
}

void ButtonBase::setPale(bool pale) {
  if (std::exchange(_pale, pale) != pale) applyPaleness();
}

void ButtonBase::applyPaleness() {
  // A channel of 0 becomes 28 and one of 255 about 168, which narrows the contrast but keeps the
  // order of the tones.
  constexpr runtime::ColorTransform Pale{.redMultiplier = 0.55,
                                         .redOffset = 28,
                                         .greenMultiplier = 0.55,
                                         .greenOffset = 28,
                                         .blueMultiplier = 0.55,
                                         .blueOffset = 28};
  if (_content) _content->setColorTransform(_pale ? Pale : runtime::ColorTransform{});
}

// Disabled wins over selected, and selected over the wished state. A selected button whose skin
// has three frames lacks SELECT, which is 4, and shows DOWN, which is 2.
void ButtonBase::stateSetting(int state) {
  if (!_enabled) {
    state = ButtonState::DISABLED;
  } else if (_selected) {
    state = hasStateSkin(ButtonState::SELECT) ? ButtonState::SELECT : ButtonState::DOWN;
  }
  update(state);
}

void ButtonBase::update(int state) {
  if (_state == state) return;
  // The state is kept even when the skin has no frame for it: with a single frame, DOWN is
  // recorded while frame 1 stays in view.
  _state = state;
  if (!hasStateSkin(state)) return;
  _content->gotoAndStop(state);
  // This comes after the change of frame, because the text field is looked up among the children
  // of the frame now shown.
  applyLabel();
}

// Input

const char* ButtonBase::downType() const {
  return _isUseTouct ? PointerEvent::TouchBegin : PointerEvent::Down;
}
const char* ButtonBase::upType() const {
  return _isUseTouct ? PointerEvent::TouchEnd : PointerEvent::Up;
}

void ButtonBase::addEvents() {
  on(downType(), {this, &ButtonBase::onDown});
  on(upType(), {this, &ButtonBase::onUp});
  on(_isUseTouct ? PointerEvent::TouchOut : PointerEvent::Out, {this, &ButtonBase::onOut});
}

void ButtonBase::removeEvents() {
  off(downType(), {this, &ButtonBase::onDown});
  off(upType(), {this, &ButtonBase::onUp});
  off(_isUseTouct ? PointerEvent::TouchOut : PointerEvent::Out, {this, &ButtonBase::onOut});
}

void ButtonBase::addStageUp() {
  _pressedOn = stage();
  if (stage()) stage()->on(upType(), {this, &ButtonBase::onOut});
}

/// The button may have left the stage since the press.
void ButtonBase::removeStageUp() {
  if (Ref<Stage> stage = _pressedOn.lock()) stage->off(upType(), {this, &ButtonBase::onOut});
  _pressedOn = nullptr;
}

void ButtonBase::onDown() {
  beginPress();
  stateSetting(ButtonState::DOWN);
}

void ButtonBase::onUp() {
  if (!_isDowned) return;
  // The press ends before the click goes out, so listeners find the button released. The local
  // reference keeps the event alive when destroy drops _clickEvent meanwhile.
  endPress();
  if (Ref<ClickEvent> click = _clickEvent) dispatch(click);  // a listener may destroy the button
}

void ButtonBase::onOut() {
  if (_isDowned) endPress();
}

void ButtonBase::beginPress() {
  _isDowned = true;
  addStageUp();
}

void ButtonBase::endPress() {
  _isDowned = false;
  removeStageUp();
  stateSetting();
}

void ButtonBase::destroy() {
  removeEvents();
  removeStageUp();
  // A late onUp now returns early and never reaches the missing click event.
  _isDowned = false;
  if (Ref<Clip> skin = std::exchange(_content, nullptr)) removeChild(skin.get());
  _clickEvent = nullptr;
}

}  // namespace ui
