/*
 * Ends a player at most once per run, and turns nested requests for steps into one loop.
 */
#include "fight/replay/players/PlayerBase.h"

namespace fight {

void PlayerBase::stop() {
  if (!std::exchange(_isPlaying, false)) return;
  abandonSteps();
  // Otherwise the loop in proceed could still take a step stored before the stop.
  _nextStep = {};
  onStop();
}

void PlayerBase::dispatchComplete() {
  if (!_isPlaying) return;
  stop();
  _completeCallback();
}

void PlayerBase::proceed(Callback<> step) {
  _nextStep = std::move(step);
  if (std::exchange(_isStepping, true)) return;
  while (const Callback<> next = std::exchange(_nextStep, {})) guard(next);
  _isStepping = false;
}

}  // namespace fight
