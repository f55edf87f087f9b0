#pragma once

#include <algorithm>
#include <cstdint>

namespace core {

/// Flags in an integer. Flag 1 is the lowest bit.
struct BitUtil {
  static std::int32_t getNumberByIndex(std::int32_t num, int index) {
    return (num & bit(index)) != 0;
  }
  /// Sets the flag when `value` is above 0, else clears it.
  static std::int32_t updateNumberByIndex(std::int32_t num, int index, int value) {
    return value > 0 ? num | bit(index) : num & ~bit(index);
  }

 private:
  static std::int32_t bit(int index) {
    return static_cast<std::int32_t>(1u << ((std::max(index, 1) - 1) & 31));
  }
};

}  // namespace core
