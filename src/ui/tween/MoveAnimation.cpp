/*
 * Moves a display along steps that the constructors work out in advance. Even types get equal
 * steps; the other two get steps of changing size, which run() takes from the front or, for
 * MOVE_SLOW_TO_FAST, from the back. The entry that empties the list is not added but ends the
 * move.
 */
#include "ui/tween/MoveAnimation.h"

#include "runtime/objects/Numbers.h"
#include "ui/tween/AnimationMgr.h"

namespace ui {
namespace {

using runtime::Point;
using runtime::toInt32;

/// The way in whole pixels, each end cut to one.
Point wholeWay(const runtime::Node& from, Point to) {
  // From 3.7 to 10.2 is 10 - 3 = 7. Subtracting doubles avoids an int overflow.
  return {double(toInt32(to.x)) - toInt32(from.x()), double(toInt32(to.y)) - toInt32(from.y())};
}

// 0.2 gives 1 and -0.2 gives -1, so a remainder is always reduced by at least a pixel.
double awayFromZero(double value) {
  return value >= 0 ? std::ceil(value) : std::floor(value);
}

}  // namespace

bool StepwiseMove::isEven() const {
  return _moveType != AnimationType::MOVE_FAST_TO_SLOW &&
         _moveType != AnimationType::MOVE_SLOW_TO_FAST;
}

void StepwiseMove::addEvenSteps(Point distance, int count) {
  auto part = [&](double length, double from, double to) {
    // With a count of 0, a length of 0 would otherwise give NaN.
    return length == 0 ? 0 : std::copysign(length / count, to - from);
  };
  Point step{part(distance.x, _display->x(), _endPoint.x),
             part(distance.y, _display->y(), _endPoint.y)};
  // One extra, because run() never adds the last entry.
  for (int i = 0; i <= count; ++i) _moveArr.push_back(step);
}

void StepwiseMove::run() {
  bool fromBehind = _moveType == AnimationType::MOVE_SLOW_TO_FAST;
  Point step = fromBehind ? _moveArr.back() : _moveArr.front();
  fromBehind ? _moveArr.pop_back() : _moveArr.pop_front();
  if (_moveArr.empty()) return finishHandler();
  _display->setPosition(_display->x() + step.x, _display->y() + step.y);
}

MoveAnimation::MoveAnimation(Tween tween, Point endPoint, double speed, int moveType)
    : StepwiseMove(std::move(tween), endPoint, moveType) {
  // Both ways divide by this, so it must not be 0.
  int pixels = std::max(toInt32(speed), 1);
  isEven() ? keepPace(pixels) : slowDown(pixels);
}

void MoveAnimation::keepPace(int pixels) {
  Point way{std::abs(std::floor(_endPoint.x) - std::floor(_display->x())),
            std::abs(std::floor(_endPoint.y) - std::floor(_display->y()))};
  // The longer side sets the count: 100 by 30 pixels at 2 makes 50 steps of 2 and 0.6.
  addEvenSteps(way, toInt32(std::max(way.x, way.y) / pixels));
}

void MoveAnimation::slowDown(int share) {
  // A way of 10 with a share of 2 goes 5, 3, 1 and leaves one pixel to the final jump.
  for (Point left = wholeWay(*_display, _endPoint); std::abs(left.x) > 1 || left.y != 0;) {
    Point step{awayFromZero(left.x / share), awayFromZero(left.y / share)};
    _moveArr.push_back(step);
    left = {left.x - step.x, left.y - step.y};
  }
}

MoveAnimation2::MoveAnimation2(Tween tween, Point endPoint, double speed, int moveType)
    : StepwiseMove(std::move(tween), endPoint, moveType) {
  int count = toInt32(speed);
  Point way{std::abs(endPoint.x - _display->x()), std::abs(endPoint.y - _display->y())};
  isEven() ? addEvenSteps(way, count) : addSteps(count);
}

void MoveAnimation2::addSteps(int count) {
  // The sum of 1 to count. A count of 3 gives 6, and a way of 60 gives 10, 17 and 17, as each part
  // is taken from what is left.
  double parts = (1.0 + count) * count / 2;
  Point left = wholeWay(*_display, _endPoint);
  for (int i = 1; i <= count; ++i) {
    Point step{awayFromZero(left.x * i / parts), awayFromZero(left.y * i / parts)};
    _moveArr.push_back(step);
    left = {left.x - step.x, left.y - step.y};
  }
}

}  // namespace ui
