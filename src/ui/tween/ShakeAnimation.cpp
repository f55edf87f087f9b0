/*
 * Shakes a display through a list of places built once around its starting point. The constructor
 * fills the list by shake type, and run() goes through it once per cycle.
 */
#include "ui/tween/ShakeAnimation.h"

#include "ui/tween/AnimationMgr.h"

namespace ui {

ShakeAnimation::ShakeAnimation(Tween tween, int amount, int distance, int shakeType)
    : AnimationBase(std::move(tween)),
      _beforPoint{_display->x(), _display->y()},
      _cyclesLeft(amount) {
  bool both = shakeType == AnimationType::SHAKE_BOTH;
  auto [x, y] = _beforPoint;
  if (both || shakeType == AnimationType::SHAKE_ONLY_Y) {
    _cycle.insert(_cycle.end(), {{x, y - distance}, {x, y + distance}});
  }
  if (both || shakeType == AnimationType::SHAKE_ONLY_X) {
    _cycle.insert(_cycle.end(), {{x - distance, y}, {x + distance, y}});
  }
  // Each cycle ends at the start. An unknown type leaves no places, so the first run() finishes.
  _cycle.empty() ? void(_cyclesLeft = 0) : _cycle.push_back(_beforPoint);
}

void ShakeAnimation::run() {
  if (_cyclesLeft <= 0) return finishHandler();
  if (_next < _cycle.size()) {
    auto [x, y] = _cycle[_next++];
    return _display->setPosition(x, y);
  }
  // This run moves nothing: five places take six runs a cycle.
  _next = 0;
  --_cyclesLeft;
}

}  // namespace ui
