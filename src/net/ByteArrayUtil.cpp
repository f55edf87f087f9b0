/*
 * Carries 64-bit integers as doubles, exact up to 2^53, in two 32-bit words with the high one
 * first, and reads texts behind a two-byte length.
 */
#include "net/ByteArrayUtil.h"

#include <cmath>

namespace net {
namespace {

constexpr double LowWord = 4294967296;  // what the high word of a 64-bit number counts

}  // namespace

double ByteArrayUtil::readLong(Bytes& bytes) {
  double high = bytes.readInt();
  return high * LowWord + bytes.readUnsignedInt();
}

void ByteArrayUtil::writeLong(Bytes& bytes, double value) {
  double whole = std::isfinite(value) ? std::trunc(value) : 0;
  // Rounds down, so the low word is never negative: -1 becomes high -1 and low 4294967295.
  double high = std::floor(whole / LowWord);
  bytes.writeInt(static_cast<std::int32_t>(std::clamp(high, -2147483648.0, 2147483647.0)));
  bytes.writeUnsignedInt(static_cast<std::uint32_t>(whole - high * LowWord));
}

std::string ByteArrayUtil::readUTF_8(Bytes& bytes) {
  int count = bytes.readShort();
  if (count <= 0 || bytes.bytesAvailable() < std::size_t(count)) return {};
  return std::string(bytes.readBytes(count));
}

void ByteArrayUtil::writeUTF_8(Bytes& bytes, std::string_view text) {
  constexpr std::size_t Most = 65535;
  if (text.size() > Most) {
    // text[end] is the first byte to go; if it continues a character, the cut moves back to where
    // that one begins.
    std::size_t end = Most;
    while ((text[end] & 0xC0) == 0x80) --end;
    text = text.substr(0, end);
  }
  bytes.writeText(text);
}

}  // namespace net
