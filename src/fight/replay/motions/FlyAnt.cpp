/*
 * Moves a shot in a straight line by a fixed step per frame, and puts it exactly on its end when
 * no further step fits.
 */
#include "fight/replay/motions/FlyAnt.h"

namespace fight {

FlyAnt::FlyAnt(Node& display, Point end, bool rotateAble, double speed) : _end(end) {
  const double angle = std::atan2(end.y - display.y(), end.x - display.x());
  display.setRotation(rotateAble ? angle * 180 / std::numbers::pi : 0);
  _step = {std::cos(angle) * speed, std::sin(angle) * speed};
}

bool FlyAnt::step(Node& display) const {
  const auto towards = [](double from, double step, double end) {
    // Each axis stops short of its end by itself. From 0 to 25 in steps of 10 it reaches 20 and
    // waits; once neither axis moves, the shot has arrived.
    const bool fallsShort = (step > 0 && from + step < end) || (step < 0 && from + step > end);
    return fallsShort ? from + step : from;
  };
  const Point from{display.x(), display.y()};
  const Point to{towards(from.x, _step.x, _end.x), towards(from.y, _step.y, _end.y)};
  const bool arrived = to == from;
  arrived ? display.setPosition(_end.x, _end.y) : display.setPosition(to.x, to.y);
  return arrived;
}

}  // namespace fight
