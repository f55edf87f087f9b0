/*
 * Drives timers, polls and frames from repeated calls to `turn`, in that order. `untilFrame` tells
 * how long the caller may wait before the next frame is due.
 */
#include "runtime/Loop.h"

#include <algorithm>

#include "runtime/Device.h"
#include "runtime/Frames.h"
#include "runtime/Report.h"

namespace runtime {

Loop& Loop::instance() {
  static Loop* loop = new Loop;  // outlives everything that is polled
  return *loop;
}

void Loop::setFrameRate(double framesPerSecond) {
  // Zero or less is ignored, as `turn` divides by the rate.
  if (framesPerSecond > 0) _frameRate = framesPerSecond;
}

void Loop::add(Callback<> poll) {
  if (std::ranges::find(_polls, poll) == _polls.end()) _polls.push_back(std::move(poll));
}

void Loop::remove(const Callback<>& poll) { std::erase(_polls, poll); }

int Loop::after(double ms, Callback<> call) {
  _timers.put(++_lastTimer, {processTime() + ms, std::move(call)});
  return _lastTimer;
}

void Loop::cancel(int timer) { _timers.remove(timer); }

void Loop::runTimers(double now) {
  // Goes over a snapshot: a timer cancelled by an earlier call is not found, and one set meanwhile
  // waits for the next turn.
  for (int id : _timers.keys()) {
    Timer* timer = _timers.find(id);
    if (!timer || timer->due > now) continue;
    // Copied out because removing the timer ends the life of what `timer` points to.
    Callback<> call = timer->call;
    _timers.remove(id);
    guard(call);
  }
}

bool Loop::turn() {
  double now = processTime();
  runTimers(now);
  std::erase_if(_polls, [](const Callback<>& poll) { return poll.expired(); });
  for (const Callback<>& poll : std::vector(_polls)) guard(poll);
  double period = 1000 / _frameRate;
  // At 50 frames a second the period is 20. If a frame due at 1000 comes at 1005, the next is due
  // at 1020; if it comes at 1050, the next is due at 1070.
  double early = _nextFrame - now;
  if (early > 0 && early <= period) return false;
  // Frames keep their rhythm; after a long stop they start a new one.
  _nextFrame = std::abs(early) > period ? now + period : _nextFrame + period;
  Frames::instance().fire();
  return true;
}

double Loop::untilFrame() const { return std::max(0.0, _nextFrame - processTime()); }

}  // namespace runtime
