#pragma once

#include "core/Access.h"
#include "core/Managers.h"
#include "core/time/WalkedList.h"

namespace core {

/// Interval timers, one for each callback. A slow frame does not shift a timer: it is called once,
/// with the number of periods that have passed, and keeps its phase.
class SimpleTimer : public runtime::Counted, public IManager {
 public:
  /// Receives the number of whole periods since the last call, and the `args` of the timer.
  using Call = Callback<int, const Value&>;

  /// Calls every `delay` milliseconds, `times` times or for ever. A callback that already has a
  /// timer starts anew.
  void add(Call callback, double delay, int times = 0, Value args = {});
  void remove(const Call& callback);
  bool contains(const Call& callback) const;
  /// Sets the period and restarts it from now; nothing happens for a callback without a timer.
  void changeDelay(const Call& callback, double delay);

  void cleanup() override;

  /// One frame at this process time.
  void step(LibInternal, double now);

 private:
  struct Timer {
    Call callback;
    double delay;
    double initTime;  // periods are counted from here
    int times;
    Value args;
    int pass = 0;  // calls made, of a timer that ends
  };

  void fire(Timer& timer, double now);

  WalkedList<Timer> _timers;
};

}  // namespace core
