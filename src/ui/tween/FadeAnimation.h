#pragma once

#include "ui/tween/AnimationBase.h"

namespace ui {

/// Takes the opacity in a straight line to its target.
class FadeAnimation final : public CountedAnimation {
 public:
  FadeAnimation(Tween tween, int speed, double toAlpha)
      : CountedAnimation(std::move(tween), speed), _toAlpha(toAlpha) {}

  void launch() override {
    if (_display->alpha() == _toAlpha) return finishHandler();
    _perNum = (_toAlpha - _display->alpha()) / _maxNum;
    addHeartbeat();
  }

 protected:
  void step() override { _display->setAlpha(_display->alpha() + _perNum); }
  void revertDisplay() override { _display->setAlpha(_toAlpha); }

 private:
  const double _toAlpha;
  double _perNum = 0;
};

/// Two kinds, which can run side by side, but only one way to go.
using FadeoutAnimation = FadeAnimation;
using FadeinAnimation = FadeAnimation;

}  // namespace ui
