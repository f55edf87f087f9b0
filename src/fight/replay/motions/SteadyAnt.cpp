/*
 * Counts the frames of a motion and leaves the movement to the subclass.
 */
#include "fight/replay/motions/SteadyAnt.h"

#include "fight/replay/time/FightTimeline.h"

namespace fight {

void SteadyAnt::begin(Node& display, int frames, Callback<> completeCallback) {
  _display = &display;
  _framesLeft = frames;
  _completeCallback = std::move(completeCallback);
  joinTimeline(this);
}

void SteadyAnt::frameHandler() {
  Node* display = _display.get();
  if (!display) return clear();
  // With 3 frames there are three steps, and the landing comes in the fourth call.
  if (_framesLeft-- > 0) return step(*display);
  land(*display);
  // Kept aside, since clear() empties the member; the callback may then begin another motion.
  const Callback<> complete = _completeCallback;
  clear();
  complete();
}

void SteadyAnt::clear() {
  leaveTimeline(this);
  _display = {};
  _completeCallback = {};
}

}  // namespace fight
