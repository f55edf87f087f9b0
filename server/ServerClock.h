#pragma once

#include "runtime/devices/Device.h"
#include "runtime/devices/Loop.h"
#include "server/Words.h"

namespace server {

/// The device's date, moved as far as somebody wants. Days are those of UTC+8.
class ServerClock {
 public:
  double now() const { return device<Clock>()->date() + _offset; }
  void set(double time) { advance(time - now()); }
  void advance(double ms) { _offset += ms; }

  static int dayOf(double time) { return static_cast<int>((time + Zone) / Day); }
  int today() const { return dayOf(now()); }
  double midnight() const { return today() * Day - Zone; }  ///< the last one

 private:
  static constexpr double Zone = 8 * Hour;
  double _offset = 0;
};

}  // namespace server
