/*
 * Counts delays in frames of the fight: a registration joins the timeline, and taking out the last
 * delay leaves it.
 */
#include "fight/replay/time/FightDelay.h"

#include "fight/replay/time/FightTimeline.h"

namespace fight {

void FightDelay::regist(int delayFrames, const Callback<>& callback) {
  _delays.removeIf([&](const DelayHandler& delay) { return delay.callback == callback; });
  _delays.add({delayFrames, callback});
  joinTimeline(this);
}

void FightDelay::remove(const Callback<>& callback) {
  _delays.removeIf([&](const DelayHandler& delay) { return delay.callback == callback; });
  if (_delays.size() == 0) leaveTimeline(this);
}

void FightDelay::clear() {
  _delays.clear();
  leaveTimeline(this);
}

void FightDelay::frameHandler() {
  _delays.walk([this](DelayHandler& delay) {
    // The test sees the value before the decrement: with 2, two frames pass and the third calls
    // back.
    if (delay.framesLeft-- > 0) return;
    // Copied because remove() drops the entry that holds it; removing first lets the callback
    // register itself again.
    const Callback<> callback = delay.callback;
    remove(callback);
    callback();
  });
}

}  // namespace fight
