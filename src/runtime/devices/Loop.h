#pragma once

#include <vector>

#include "runtime/objects/Callback.h"
#include "runtime/objects/OrderedMap.h"

namespace runtime {

/// The program's one thread: everything that the platform reports (network, files, sound), one-shot
/// timers, and the frame event at a settable rate.
class Loop {
 public:
  static Loop& instance();

  double frameRate() const { return _frameRate; }
  void setFrameRate(double framesPerSecond);

  /// Has `poll` called in every turn, as long as its object lives.
  void add(Callback<> poll);
  void remove(const Callback<>& poll);

  /// Calls once, `ms` milliseconds from now; the number cancels it.
  int after(double ms, Callback<> call);
  void cancel(int timer);

  /// Does what is due; true when that included a frame, so that the screen wants drawing.
  bool turn();
  /// For whoever is polled and expects something at any moment: the next turn comes very soon.
  void hurry() { _hurried = true; }
  /// How long the program may sleep before the next turn, in milliseconds.
  double rest() const;

 private:
  struct Timer {
    double due;
    Callback<> call;
  };

  void runTimers(double now);

  std::vector<Callback<>> _polls;
  OrderedMap<int, Timer> _timers;
  int _lastTimer = 0;
  double _frameRate = 30;
  double _nextFrame = 0;
  bool _hurried = false;
};

}  // namespace runtime
