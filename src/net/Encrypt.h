#pragma once

#include <cstdint>
#include <string_view>

namespace net {

struct Encrypt {
  /// A checksum of the command id and what goes with it, which the server expects in every request.
  /// It finds mistakes, and protects nothing.
  static std::int32_t sendAuthCode(int cmd, std::string_view data);
};

}  // namespace net
