#pragma once

#include <string>
#include <string_view>

/// The bytes that pairs of hexadecimal digits write; spaces are free.
inline std::string hex(std::string_view digits) {
  auto value = [](char digit) { return digit <= '9' ? digit - '0' : (digit | 0x20) - 'a' + 10; };
  std::string bytes;
  bool second = false;
  for (char digit : digits) {
    if (digit == ' ') continue;
    if (second) {
      bytes.back() = static_cast<char>(bytes.back() | value(digit));
    } else {
      bytes += static_cast<char>(value(digit) << 4);
    }
    second = !second;
  }
  return bytes;
}
