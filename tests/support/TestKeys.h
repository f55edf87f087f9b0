#pragma once

#include "core/Access.h"

namespace core {

/// Lets tests call the restricted operations.
struct TestKeys {
  static LibInternal lib() { return {}; }
  static DataAssign data() { return {}; }
};

}  // namespace core
