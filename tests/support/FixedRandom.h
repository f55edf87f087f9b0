#pragma once

#include "runtime/devices/Device.h"

namespace support {

/// Always gives the number that the test sets.
struct FixedRandom : runtime::Random {
  double next() override { return value; }
  double value = 0;
};

}  // namespace support
