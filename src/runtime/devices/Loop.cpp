/*
 * Runs the program's work in turns: `turn` fires the due timers, then the polls, then a frame if
 * it is time for one, which its result tells. `rest` gives the milliseconds until the next timer
 * or frame, at most 2 while `_hurried` is set.
 */
#include "runtime/devices/Loop.h"

#include <algorithm>

#include "runtime/devices/Device.h"
#include "runtime/display/Frames.h"
#include "runtime/objects/Report.h"

namespace runtime {

Loop& Loop::instance() {
  static Loop* loop = new Loop;  // outlives everything that is polled
  return *loop;
}

void Loop::setFrameRate(double framesPerSecond) {
  if (framesPerSecond > 0) _frameRate = framesPerSecond;
}

void Loop::add(Callback<> poll) {
  hurry();
  if (std::ranges::find(_polls, poll) == _polls.end()) _polls.push_back(std::move(poll));
}

void Loop::remove(const Callback<>& poll) {
  std::erase(_polls, poll);
}

int Loop::after(double ms, Callback<> call) {
  _timers.put(++_lastTimer, {processTime() + ms, std::move(call)});
  return _lastTimer;
}

void Loop::cancel(int timer) {
  _timers.remove(timer);
}

void Loop::runTimers(double now) {
  // Collected first, as a call may add or cancel timers. Those due at the same time run in the
  // order of their numbers.
  std::vector<std::pair<double, int>> due;
  for (const auto& [id, timer] : _timers) {
    if (timer.due <= now) due.emplace_back(timer.due, id);
  }
  std::ranges::sort(due);
  for (auto [time, id] : due) {
    Timer* timer = _timers.find(id);
    if (!timer) continue;  // cancelled by one before it
    Callback<> call = timer->call;
    _timers.remove(id);
    guard(call);
  }
}

bool Loop::turn() {
  double now = processTime();
  _hurried = false;
  runTimers(now);
  std::erase_if(_polls, [](const Callback<>& poll) { return poll.expired(); });
  for (const Callback<>& poll : std::vector(_polls)) guard(poll);
  double period = 1000 / _frameRate;
  // At 50 frames a second the period is 20: a frame due at 100 but run at 103 is followed by one
  // at 120; run at 150, by one at 170.
  double early = _nextFrame - now;
  if (early > 0 && early <= period) return false;
  // Frames keep their rhythm; after a long stop they start a new one.
  _nextFrame = std::abs(early) > period ? now + period : _nextFrame + period;
  Frames::instance().fire();
  return true;
}

double Loop::rest() const {
  constexpr double Hurried = 2;
  double until = _nextFrame;
  for (const auto& [id, timer] : _timers) until = std::min(until, timer.due);
  double rest = std::max(0.0, until - processTime());
  return _hurried ? std::min(rest, Hurried) : rest;
}

}  // namespace runtime
