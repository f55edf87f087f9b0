#pragma once

#include "fight/replay/Continuing.h"

namespace fight {

/// Base of all that plays a piece of a report. `play` is ignored while it plays. It stops before it
/// calls back, so that the callback may start it again; after `stop` none of its steps comes.
class PlayerBase : public Counted, public Continuing {
 public:
  explicit PlayerBase(Callback<> callback) : _completeCallback(std::move(callback)) {}

  bool isPlaying() const { return _isPlaying; }
  /// Calls nobody back.
  void stop();

 protected:
  /// False when it plays already.
  bool begin() { return !std::exchange(_isPlaying, true); }
  /// Stops and calls back.
  void dispatchComplete();
  /// Stops its own players and lets go of its records.
  virtual void onStop() = 0;

  /// Takes a step; when it is asked for inside another, after that has returned. A long run of
  /// steps that wait for nothing is so a loop, and does not fill the stack.
  void proceed(Callback<> step);
  /// A player of its own, whose end leads to the step.
  template <class Player, class T>
  Ref<Player> helper(void (T::*step)()) {
    return make<Player>(Callback<>(static_cast<T*>(this), step));
  }

 private:
  const Callback<> _completeCallback;
  Callback<> _nextStep;
  bool _isPlaying = false, _isStepping = false;
};

}  // namespace fight
