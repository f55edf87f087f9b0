/*
 * Counts a text towards a number by keeping only the difference that is left and shrinking it on
 * each run().
 */
#include "ui/tween/TFNumberAnimation.h"

#include <cmath>

#include "runtime/objects/Numbers.h"
#include "runtime/text/TextField.h"

namespace ui {

TFNumberAnimation::TFNumberAnimation(Tween tween, int beforNum, int afterNum, int speed)
    : AnimationBase(std::move(tween)),
      _isZero(afterNum == 0),
      _afterNum(_isZero ? 1 : afterNum),
      _leftNum(beforNum - _afterNum),
      _speed(speed) {}

void TFNumberAnimation::run() {
  if (_speed < 1) return;  // it never gets there
  double share = _leftNum / _speed;
  // Rounded away from zero, so at least 1 goes each time and the difference reaches exactly 0: 10
  // at a speed of 4 goes 3, 2, 2, 1, 1, 1.
  _leftNum -= share > 0 ? std::ceil(share) : std::floor(share);
  _leftNum == 0 ? finishHandler() : show(_afterNum + _leftNum);
}

void TFNumberAnimation::show(double number) {
  static_cast<runtime::TextField&>(*_display).setText(runtime::numberToText(number));
}

}  // namespace ui
