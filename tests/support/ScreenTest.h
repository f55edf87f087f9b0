#pragma once

#include "support/ManagedTest.h"
#include "support/Screen.h"

namespace support {

/// Base of all tests that open views.
class ScreenTest : public ManagedTest, protected Screen {};

}  // namespace support
