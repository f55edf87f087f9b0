/*
 * Adds a click sound and a press animation to ButtonBase. setSkinByMovie() compares the skin's
 * normal and pressed sizes and keeps a tween if they differ; onDown() then starts it, and a frame
 * listener drives it until endPress() stops listening and restores the normal size. The same
 * listener notices a pointer that has slid off, so it runs for buttons without a tween too.
 */
#include "ui/buttons/Button.h"

#include "runtime/devices/Device.h"

namespace ui {

using runtime::Clip;
using runtime::Event;
using runtime::Rect;
using runtime::Ref;
using runtime::SoundData;

namespace {

Ref<SoundData>& clickSound() {
  static auto* sound = new Ref<SoundData>;  // buttons may still be pressed while the process ends
  return *sound;
}

Rect placeOf(const Clip& skin) {
  return {skin.x(), skin.y(), skin.width(), skin.height()};
}

void putAt(Clip& skin, const Rect& place) {
  skin.setWidth(place.width);
  skin.setHeight(place.height);
  skin.setPosition(place.x, place.y);
}

}  // namespace

void Button::initSound(Ref<SoundData> sound) {
  clickSound() = std::move(sound);
}

void Button::setSkinByMovie(const Ref<Clip>& movie, bool replace) {
  _tween.reset();
  ButtonBase::setSkinByMovie(movie, replace);
  if (!movie) return;
  // Both looks are measured by visiting their frames; NORMAL comes last so that the skin is left
  // showing it.
  movie->gotoAndStop(ButtonState::DOWN);
  Rect down = placeOf(*movie);
  movie->gotoAndStop(ButtonState::NORMAL);
  Rect normal = placeOf(*movie);
  if (normal.width != down.width || normal.height != down.height) {
    _tween = PressTween{normal, down};
  }
}

void Button::addEvents() {
  on(downType(), {this, &Button::onDown});
  on(upType(), {this, &Button::onUp});
}

void Button::removeEvents() {
  off(downType(), {this, &Button::onDown});
  off(upType(), {this, &Button::onUp});
}

void Button::onDown() {
  if (clickSound()) runtime::device<runtime::SoundOutput>()->play(clickSound());
  on(Event::Frame, {this, &Button::pressedFrame});
  if (!_tween) return ButtonBase::onDown();
  _tween->frame = 0;
  beginPress();
}

void Button::pressedFrame() {
  if (!isDowned()) return;
  if (!stage() || !bounds().contains(pointer())) return onOut();
  // A frame of -1 marks a finished growth, so the pressed look is left alone while the button is
  // held.
  if (_tween && _tween->frame >= 0) grow();
}

/// Around the middle, in steps, until the pressed look takes over at its own size.
void Button::grow() {
  auto& [normal, down, frame] = *_tween;
  if (frame == MAX_TW_F) {
    frame = -1;
    stateSetting(ButtonState::DOWN);
    return putAt(*content(), down);
  }
  double grown = double(++frame) / MAX_TW_F;
  double width = normal.width + (down.width - normal.width) * grown;
  double height = normal.height + (down.height - normal.height) * grown;
  // Half the change in size goes to each side: halfway from 100 to 90 wide, the skin is 95 wide
  // and 2.5 further right.
  putAt(*content(), {normal.x + (normal.width - width) / 2, normal.y + (normal.height - height) / 2,
                     width, height});
}

void Button::endPress() {
  off(Event::Frame, {this, &Button::pressedFrame});
  ButtonBase::endPress();
  // The press may end midway through the growth, so the size is put back here whatever step was
  // reached.
  if (_tween) putAt(*content(), _tween->normal);
}

void Button::destroy() {
  off(Event::Frame, {this, &Button::pressedFrame});
  _tween.reset();
  ButtonBase::destroy();
}

}  // namespace ui
