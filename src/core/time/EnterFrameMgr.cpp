/*
 * Turns the frame event into one pass over postponed calls, timers and server clock, in that
 * order.
 */
#include "core/time/EnterFrameMgr.h"

#include "core/time/MaintimeMgr.h"
#include "core/time/SimpleTimer.h"
#include "runtime/devices/Device.h"
#include "runtime/display/Container.h"
#include "runtime/objects/Report.h"

namespace core {

EnterFrameMgr& Managers::enterframes() {
  return getInstance<EnterFrameMgr>();
}

void EnterFrameMgr::init() {
  if (!_frames) _frames = make<runtime::Container>();
  _frames->on(runtime::Event::Frame, {this, &EnterFrameMgr::frame});
}

void EnterFrameMgr::callLater(Callback<> callBack, bool isSole) {
  if (isSole && std::ranges::find(_queue, callBack) != _queue.end()) return;
  _queue.push_back(std::move(callBack));
}

void EnterFrameMgr::cleanup() {
  std::exchange(_queue, {});
}

void EnterFrameMgr::frame() {
  // Read once, so timers and clock step to the same moment however long the queue takes.
  double now = runtime::processTime();
  runQueue();
  Managers::timers().step({}, now);
  Managers::maintimes().step({}, now);
}

void EnterFrameMgr::runQueue() {
  while (!_queue.empty()) {
    // Taken off the queue before it runs, so it can post itself again even with `isSole`. The
    // frame goes on only when the queue is empty.
    Callback<> call = std::move(_queue.front());
    _queue.pop_front();
    runtime::guard(call);
  }
}

}  // namespace core
