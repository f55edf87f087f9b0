#pragma once

#include <unistd.h>

#include "runtime/devices/Loop.h"

namespace support {

/// Runs the loop until the condition holds: for real sockets, which take a moment whatever the
/// clock says. False when that does not happen within two seconds.
template <class Condition>
bool turnUntil(Condition condition) {
  for (int turn = 0; turn < 4000; ++turn) {
    if (condition()) return true;
    runtime::Loop::instance().turn();
    usleep(500);
  }
  return false;
}

}  // namespace support
