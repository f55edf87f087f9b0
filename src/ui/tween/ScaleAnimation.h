/*
 * Two tweens that change a display's size step by step, one towards a width and height and the
 * other towards a scale. Both pass steps and the final value through one private setter, which
 * also moves the display if the fixed point is wanted.
 */
#pragma once

#include "ui/tween/AnimationBase.h"

namespace ui {

/// Goes to a size in pixels.
class ScaleAnimation final : public CountedAnimation {
 public:
  ScaleAnimation(Tween tween, double endWidth, double endHeight, double speed = 1,
                 bool isFiexdPoint = false);

 protected:
  void step() override;
  void revertDisplay() override { setSize(_endWidth, _endHeight); }

 private:
  void setSize(double width, double height);

  const double _norX, _norY, _norWidth, _norHeight;  // as it stood when the tween was made
  const double _endWidth, _endHeight;
  const bool _isFiexdPoint;
  // Signed change of width in x and height in y.
  runtime::Point _speed;
};

/// Goes to a scale.
class ScaleAnimation2 final : public CountedAnimation {
 public:
  ScaleAnimation2(Tween tween, double endScale, double speed = 0.1, bool isFiexdPoint = false);

 protected:
  void step() override { setScale(_display->scaleX() + _speed, _display->scaleY() + _speed); }
  void revertDisplay() override { setScale(_endScale, _endScale); }

 private:
  void setScale(double scaleX, double scaleY);

  const double _endScale;
  const bool _isFiexdPoint;
  // Negative when the scale has to shrink.
  double _speed;
};

}  // namespace ui
