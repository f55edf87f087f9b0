/*
 * Walks a node to a point at a steady pace over a given number of frames.
 */
#pragma once

#include "fight/replay/motions/SteadyAnt.h"

namespace fight {

/// Goes straight to a point, in steps of whole pixels.
class WalkAnt final : public SteadyAnt {
 public:
  void start(Node& display, Point end, Callback<> completeCallback, int frames) {
    _end = end;
    // Rounded towards zero, so the steps never overshoot: 100 pixels in 30 frames give 3 a frame,
    // and landing covers the last 10.
    _speed = {std::trunc((end.x - display.x()) / frames),
              std::trunc((end.y - display.y()) / frames)};
    begin(display, frames, std::move(completeCallback));
  }

 private:
  void step(Node& display) override {
    display.setPosition(display.x() + _speed.x, display.y() + _speed.y);
  }
  void land(Node& display) override { display.setPosition(_end.x, _end.y); }

  Point _end, _speed;
};

}  // namespace fight
