#pragma once

#include "ui/tween/AnimationBase.h"

namespace ui {

/// Counts a text to a number, quickly first.
class TFNumberAnimation final : public AnimationBase {
 public:
  TFNumberAnimation(Tween tween, int beforNum, int afterNum, int speed = 4);

  void launch() override { _leftNum == 0 ? finishHandler() : addHeartbeat(); }

 protected:
  void run() override;
  void revertDisplay() override { show(_isZero ? 0 : _afterNum); }

 private:
  void show(double number);

  const bool _isZero;      // it counts down to 1 and then shows 0
  const double _afterNum;  // wide enough for the difference of any two numbers
  double _leftNum;
  const int _speed;
};

}  // namespace ui
