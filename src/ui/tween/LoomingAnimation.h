#pragma once

#include <cmath>

#include "ui/tween/AnimationBase.h"

namespace ui {

/// Moves, scales and fades together. Stopped on the way, it leaves place and opacity as they are.
class LoomingAnimation final : public CountedAnimation {
 public:
  LoomingAnimation(Tween tween, runtime::Point endPoint, double endScale = NAN,
                   double endAlpha = NAN, double speed = 12, bool isFiexdPoint = true);

  void launch() override { _maxNum < 1 ? finishHandler() : addHeartbeat(); }

 protected:
  void step() override;
  void revertDisplay() override;

 private:
  const double _endScale;
  const bool _isFiexdPoint;
  double _xSpeed, _ySpeed, _scaleSpeed, _alphaSpeed;
};

}  // namespace ui
