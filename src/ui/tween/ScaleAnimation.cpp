/*
 * Resizes a display in equal steps, by pixels or by scale. Each constructor derives the number of
 * steps from the distance and the speed, then step() adds a signed change to the present size and
 * revertDisplay() sets the exact end.
 */
#include "ui/tween/ScaleAnimation.h"

#include "runtime/objects/Numbers.h"

namespace ui {

using runtime::toInt32;

ScaleAnimation::ScaleAnimation(Tween tween, double endWidth, double endHeight, double speed,
                               bool isFiexdPoint)
    : CountedAnimation(std::move(tween)),
      _norX(_display->x()),
      _norY(_display->y()),
      _norWidth(_display->width()),
      _norHeight(_display->height()),
      _endWidth(endWidth),
      _endHeight(endHeight),
      _isFiexdPoint(isFiexdPoint) {
  double wider = std::abs(std::abs(endWidth) - std::abs(_norWidth));
  double higher = std::abs(std::abs(endHeight) - std::abs(_norHeight));
  // From 100 by 50 to 200 by 100 at a speed of 10 makes 10 steps of 10 and 5.
  _maxNum = toInt32(std::floor(std::max(wider, higher) / speed));
  _speed = {std::copysign(wider / _maxNum, endWidth - _norWidth),
            std::copysign(higher / _maxNum, endHeight - _norHeight)};
}

void ScaleAnimation::step() {
  setSize(_display->width() + _speed.x, _display->height() + _speed.y);
}

void ScaleAnimation::setSize(double width, double height) {
  _display->setWidth(width);
  _display->setHeight(height);
  if (!_isFiexdPoint) return;
  // Worked out from the starting place, so rounding does not add up. At x 10, growing from 100 to
  // 120 wide gives x 0.
  _display->setPosition(_norX + (_norWidth - _display->width()) * 0.5,
                        _norY + (_norHeight - _display->height()) * 0.5);
}

ScaleAnimation2::ScaleAnimation2(Tween tween, double endScale, double speed, bool isFiexdPoint)
    : CountedAnimation(std::move(tween)),
      _endScale(endScale),
      _isFiexdPoint(isFiexdPoint),
      _speed(_display->scaleX() > endScale ? -speed : speed) {
  // From 1 to 1.55 by 0.1 makes 5 steps; the rest is left to revertDisplay().
  _maxNum = toInt32(std::abs(_display->scaleX() - endScale) / speed);
}

void ScaleAnimation2::setScale(double scaleX, double scaleY) {
  _display->setScaleX(scaleX);
  _display->setScaleY(scaleY);
  if (!_isFiexdPoint) return;
  // Relative to the present place, so each call shifts the display again.
  _display->setPosition(_display->x() - _speed * _display->width() * 0.5,
                        _display->y() - _speed * _display->height() * 0.5);
}

}  // namespace ui
