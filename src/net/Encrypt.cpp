/*
 * Mixes the command id and then the data, byte by byte, into 32 bits and stirs the result with
 * shifts, relying on unsigned arithmetic to wrap around.
 */
#include "net/Encrypt.h"

namespace net {
namespace {

// The server computes with the same numbers.
constexpr std::uint32_t Seed = 0x2F6E2B1;
constexpr std::uint32_t Factor = 16777619;

std::uint32_t absorb(std::uint32_t code, int byte) {
  // The byte is widened with its sign: 0x80 and above also flip the upper 24 bits of the code.
  return (code ^ static_cast<std::uint32_t>(static_cast<std::int8_t>(byte))) * Factor;
}

std::uint32_t shiftedRight(std::uint32_t code, int bits) {  // the sign stays
  return static_cast<std::uint32_t>(static_cast<std::int32_t>(code) >> bits);
}

}  // namespace

std::int32_t Encrypt::sendAuthCode(int cmd, std::string_view data) {
  // Only the low 16 bits of the id count, high byte first.
  std::uint32_t code = absorb(absorb(Seed, cmd >> 8), cmd);
  for (char byte : data) code = absorb(code, byte);
  code += code << 13;
  code ^= shiftedRight(code, 7);
  code += code << 3;
  code ^= shiftedRight(code, 17);
  code += code << 5;
  return static_cast<std::int32_t>(code);
}

}  // namespace net
