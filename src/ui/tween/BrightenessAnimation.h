/*
 * Steps the brightness of a display by a fixed amount and finishes on the exact end value.
 */
#pragma once

#include "ui/tween/AnimationBase.h"

namespace ui {

/// Takes the colours towards white or black.
class BrightenessAnimation final : public CountedAnimation {
 public:
  BrightenessAnimation(Tween tween, double start, double end, double speed = 0.02);

 protected:
  void step() override { show(_brighteness + _speed); }
  void revertDisplay() override { show(_endBrighteness); }

 private:
  void show(double brighteness);

  double _brighteness;
  // The speed carries a sign: negative when the start is above the end.
  const double _endBrighteness, _speed;
};

}  // namespace ui
