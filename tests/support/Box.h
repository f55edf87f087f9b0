#pragma once

#include "runtime/display/Shape.h"

namespace support {

/// A filled rectangle, for tests that need something of a size.
inline runtime::Ref<runtime::Shape> box(double width, double height) {
  auto shape = runtime::make<runtime::Shape>();
  shape->fillRect({0, 0, width, height}, 0xFFFFFF);
  return shape;
}

}  // namespace support
