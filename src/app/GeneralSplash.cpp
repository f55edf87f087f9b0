/*
 * Fades a picture in over the stage, calls back once it covers fully and fades it out again, one
 * step for each frame event. `_state` tells `frame` which way to go, and `destroy` ends the show
 * from either phase.
 */
#include "app/GeneralSplash.h"

#include "core/Mobile.h"
#include "runtime/symbols/SymbolLibrary.h"

namespace app {

using core::Mobile;
using core::Ref;
using runtime::BitmapData;
using runtime::Event;
using runtime::Picture;

namespace {

// From 0.3 it takes 20 frames to reach 1, and then 13 to vanish.
constexpr double FirstAlpha = 0.3, Rise = 0.036, Fall = 0.082;  // a frame

}  // namespace

void GeneralSplash::start(core::Callback<> callback) {
  runtime::Stage* stage = Mobile::stage();
  _callback = std::move(callback);
  _picture = core::make<Picture>(draw(stage->stageWidth(), stage->stageHeight()));
  _picture->setAlpha(FirstAlpha);
  _picture->setTouchable(false);  // what shows through it can be used already
  stage->addChild(_picture);
  _state = State::FadingIn;
  stage->on(Event::Frame, {this, &GeneralSplash::frame});
}

Ref<BitmapData> GeneralSplash::draw(int width, int height) const {
  auto screen = core::make<BitmapData>(width, height, getBgColor());
  auto art = runtime::SymbolLibrary::program().create<BitmapData>("Splash");
  // Art wider than the screen gets a negative corner, (640 - 800) >> 1 = -80, and so stays
  // centred.
  screen->copyPixels(*art, art->bounds(),
                     {double((width - art->width()) >> 1), double((height - art->height()) >> 1)});
  return screen;
}

void GeneralSplash::frame() {
  if (_state == State::FadingIn) {
    _picture->setAlpha(_picture->alpha() + Rise);
    if (_picture->alpha() < 1) return;
    _state = State::FadingOut;
    // The state has moved on and the member is emptied before the call, so the callback may itself
    // call `destroy`.
    std::exchange(_callback, {})();
  } else {
    _picture->setAlpha(_picture->alpha() - Fall);
    if (_picture->alpha() <= 0) destroy();
  }
}

void GeneralSplash::destroy() {
  _state = State::Idle;
  _callback = {};
  if (Ref<Picture> picture = std::exchange(_picture, nullptr)) {
    Mobile::stage()->off(Event::Frame, {this, &GeneralSplash::frame});
    picture->bitmapData()->dispose();
    picture->removeFromParent();
  }
}

}  // namespace app
