#pragma once

#include "runtime/devices/Device.h"
#include "runtime/devices/Loop.h"

namespace support {

/// Puts a clock in place that stands still until the test moves it, and runs the loop as time
/// passes.
class Steps {
 public:
  Steps()
      : clock(runtime::make<runtime::SteppedClock>()), _before(runtime::device<runtime::Clock>()) {
    runtime::device<runtime::Clock>() = clock;
  }
  ~Steps() { runtime::device<runtime::Clock>() = _before; }

  /// Lets this much time pass in turns of a few milliseconds; frames come as they are due.
  void run(double ms, double turn = 10) {
    for (double end = clock->time + ms; clock->time < end;) {
      clock->time = std::min(end, clock->time + turn);
      runtime::Loop::instance().turn();
    }
  }
  /// One frame, now.
  void frame() {
    clock->time += 1000 / runtime::Loop::instance().frameRate();
    while (!runtime::Loop::instance().turn()) clock->time += 1;
  }

  runtime::Ref<runtime::SteppedClock> clock;

 private:
  runtime::Ref<runtime::Clock> _before;
};

}  // namespace support
