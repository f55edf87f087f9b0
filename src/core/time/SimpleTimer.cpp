/*
 * Keeps a list of interval timers that `step` walks once a frame, firing those whose period has
 * passed. Callbacks identify timers, so adding one first removes its earlier timer.
 */
#include "core/time/SimpleTimer.h"

#include "runtime/devices/Device.h"
#include "runtime/objects/Numbers.h"
#include "runtime/objects/Report.h"

namespace core {

SimpleTimer& Managers::timers() {
  return getInstance<SimpleTimer>();
}

void SimpleTimer::add(Call callback, double delay, int times, Value args) {
  remove(callback);
  _timers.add({std::move(callback), delay, runtime::processTime(), times, std::move(args)});
}

void SimpleTimer::remove(const Call& callback) {
  _timers.removeIf([&](const Timer& timer) { return timer.callback == callback; });
}

bool SimpleTimer::contains(const Call& callback) const {
  return std::ranges::find(_timers, callback, &Timer::callback) != _timers.end();
}

void SimpleTimer::changeDelay(const Call& callback, double delay) {
  auto timer = std::ranges::find(_timers, callback, &Timer::callback);
  if (timer == _timers.end()) return;
  timer->delay = delay;
  // Time already waited is dropped: the next call is a full new period away.
  timer->initTime = runtime::processTime();
}

void SimpleTimer::cleanup() {
  _timers.clear();
}

void SimpleTimer::step(LibInternal, double now) {
  _timers.walk([&](Timer& timer) {
    if (now - timer.initTime >= timer.delay) fire(timer, now);
  });
}

void SimpleTimer::fire(Timer& timer, double now) {
  Call callback = timer.callback;  // the timer may be gone before the call returns
  Value args = timer.args;
  // With a delay of 100 counted from 1000, a frame at 1250 reports 2 periods and moves the start
  // to 1200, so the next call is due at 1300.
  int periods = runtime::toInt32((now - timer.initTime) / timer.delay);
  timer.initTime += periods * timer.delay;
  // Counts calls, not periods: a late call that covers several periods uses up one of `times`.
  bool ends = timer.times > 0 && ++timer.pass >= timer.times;
  // Removed before the call, so a callback that adds itself again keeps its new timer.
  if (ends || callback.expired()) remove(callback);
  runtime::guard([&] { callback(periods, args); });
}

}  // namespace core
