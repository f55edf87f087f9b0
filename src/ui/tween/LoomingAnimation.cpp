/*
 * Splits the way to each target into equal shares in the constructor and adds them to the
 * display's present values in step(), while revertDisplay() sets the end scale exactly.
 */
#include "ui/tween/LoomingAnimation.h"

#include "runtime/objects/Numbers.h"

namespace ui {

LoomingAnimation::LoomingAnimation(Tween tween, runtime::Point endPoint, double endScale,
                                   double endAlpha, double speed, bool isFiexdPoint)
    : CountedAnimation(std::move(tween), runtime::toInt32(speed)),
      _endScale(endScale),
      _isFiexdPoint(isFiexdPoint) {
  // A target of NaN leaves its property unchanged. From 0 to 120 at a speed of 12 makes 10 a step.
  auto part = [&](double from, double to) { return std::isnan(to) ? 0 : (to - from) / speed; };
  _xSpeed = part(_display->x(), endPoint.x);
  _ySpeed = part(_display->y(), endPoint.y);
  _scaleSpeed = part(_display->scaleX(), endScale);
  _alphaSpeed = part(_display->alpha(), endAlpha);
}

void LoomingAnimation::step() {
  // Taken before scaling, as this step's growth is the difference from it.
  double width = _display->width(), height = _display->height();
  _display->setScaleX(_display->scaleX() + _scaleSpeed);
  _display->setScaleY(_display->scaleY() + _scaleSpeed);
  // The shift rounds down: 5 gives 2 and -5 gives -3.
  auto half = [&](double growth) { return _isFiexdPoint ? runtime::toInt32(growth) >> 1 : 0; };
  _display->setPosition(_display->x() + _xSpeed + half(_display->width() - width),
                        _display->y() + _ySpeed + half(_display->height() - height));
  _display->setAlpha(_display->alpha() + _alphaSpeed);
}

void LoomingAnimation::revertDisplay() {
  if (!std::isnan(_endScale)) _display->setScale(_endScale);
}

}  // namespace ui
