/*
 * Changes the scale of a node by an equal amount per frame; the base class counts the frames.
 */
#pragma once

#include "fight/replay/motions/SteadyAnt.h"

namespace fight {

/// Grows or shrinks evenly.
class ScaleAnt final : public SteadyAnt {
 public:
  void start(Node& display, double endScale, Callback<> completeCallback, int frames) {
    _endScale = endScale;
    // From 1 to 2 in 4 frames this is 0.25 a frame. Landing sets the end scale itself, so rounding
    // errors do not remain.
    _scaleSpeed = (endScale - display.scaleX()) / frames;
    begin(display, frames, std::move(completeCallback));
  }

 private:
  void step(Node& display) override { display.setScale(display.scaleX() + _scaleSpeed); }
  void land(Node& display) override { display.setScale(_endScale); }

  double _endScale = 1, _scaleSpeed = 0;
};

}  // namespace fight
