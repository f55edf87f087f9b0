#pragma once

#include <cstdint>
#include <string>

namespace data {

/// Text colours by quality, and a few fixed ones.
struct ColorType {
  enum : int {
    GRAY = 1,
    WHITE = 2,
    GREEN = 3,
    BLUE = 4,
    PURPLE = 5,
    ORANGE = 6,
    GOLDEN = 7,
    BROWN = 8,
    LIGHT_YELLOW = 11,
    RED = 12,
    GRAY2 = 100,
    GRAY3 = 101,
  };

  /// The colour as 0xRRGGBB; white for any other value.
  static std::uint32_t colorIntValue(int type);
  /// Its hexadecimal digits without leading zeros: green is ff00.
  static std::string colorStringValue(int type);
};

}  // namespace data
