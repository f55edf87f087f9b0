#pragma once

#include <functional>
#include <string>

#include "runtime/objects/Ref.h"

namespace runtime {

/// A part of the machine that the program reaches only through this reference, so that a test can
/// put another in its place: `device<Clock>() = make<SteppedClock>()`. The class brings the
/// standard one with `static Ref<S> standard()`.
template <class S>
Ref<S>& device() {
  static Ref<S>* installed = new Ref<S>(S::standard());  // usable until the process has ended
  return *installed;
}

class Clock : public Counted {
 public:
  static Ref<Clock> standard();
  virtual double processTime() = 0;  ///< ms since the process started; never goes back
  virtual double date() = 0;         ///< ms since 1970 UTC, as the device's calendar says
  /// The device's zone at that instant, in minutes west of UTC.
  virtual int minutesWest(double date) = 0;
};

/// A clock that stands still until it is moved.
class SteppedClock : public Clock {
 public:
  double processTime() override { return time; }
  double date() override { return start + time; }
  int minutesWest(double) override { return zone; }

  double time = 0;
  double start = 1394000000000;  ///< the date at process time 0
  int zone = -480;
};

class Random : public Counted {
 public:
  static Ref<Random> standard();
  virtual double next() = 0;  ///< 0 to below 1
};

inline double processTime() {
  return device<Clock>()->processTime();
}
inline double randomNumber() {
  return device<Random>()->next();
}

}  // namespace runtime
