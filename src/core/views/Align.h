#pragma once

#include <cmath>

#include "runtime/display/Node.h"

namespace core {

/// Places a node in a box by one of these codes. `TOP` to `MIDDLE` move it on one axis only.
struct Align {
  static constexpr int LEFT_TOP = 1;
  static constexpr int RIGHT_TOP = 2;
  static constexpr int LEFT_BOTTOM = 3;
  static constexpr int RIGHT_BOTTOM = 4;
  static constexpr int LEFT_MIDDLE = 5;
  static constexpr int TOP_CENTER = 6;
  static constexpr int RIGHT_MIDDLE = 7;
  static constexpr int BOTTOM_CENTER = 8;
  static constexpr int CENTER_MIDDLE = 9;
  static constexpr int TOP = 10;
  static constexpr int BOTTOM = 11;
  static constexpr int LEFT = 12;
  static constexpr int RIGHT = 13;
  static constexpr int CNETER = 14;
  static constexpr int MIDDLE = 15;

  /// The box is the parent unless another size is given, and the node counts with its own size
  /// unless a real one is given. Any other code leaves the node where it is.
  static void update(runtime::Node& display, int align, double relativeWidth = NAN,
                     double relativeHeight = NAN, double realWidth = NAN, double realHeight = NAN);
};

}  // namespace core
