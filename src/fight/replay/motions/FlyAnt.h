#pragma once

#include "game/Words.h"

namespace fight {

/// The straight way of a shot.
class FlyAnt {
 public:
  /// With `rotateAble` it turns the shot, which is drawn pointing right, the way that it flies.
  FlyAnt(Node& display, Point end, bool rotateAble, double speed);
  /// Moves it on by a frame, and tells whether it has arrived.
  bool step(Node& display) const;

 private:
  Point _end, _step;
};

}  // namespace fight
