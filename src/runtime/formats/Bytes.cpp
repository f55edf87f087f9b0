/*
 * Numbers are read through `take` and written through `put`, which settle the byte order between
 * them. Reads advance `_position`; writes append to `_content` and leave the position alone.
 */
#include "runtime/formats/Bytes.h"

#include <algorithm>
#include <bit>

namespace runtime {

void Bytes::setContent(std::string content) {
  _content = std::move(content);
  setPosition(0);
}

void Bytes::dropRead() {
  _content.erase(0, _position);
  setPosition(0);
}

void Bytes::setPosition(std::size_t position) {
  _position = std::min(position, _content.size());
  // Each call forgets an earlier short read, also through `setContent` and `dropRead`, so ask
  // `ranShort()` before them.
  _ranShort = false;
}

float Bytes::readFloat() {
  return std::bit_cast<float>(static_cast<std::uint32_t>(take(4)));
}
double Bytes::readDouble() {
  return std::bit_cast<double>(take(8));
}

std::string_view Bytes::readBytes(std::size_t count) {
  if (bytesAvailable() < count) {
    _ranShort = true;
    return {};
  }
  _position += count;
  return std::string_view(_content).substr(_position - count, count);
}

std::string Bytes::readText() {
  std::size_t start = _position;
  std::size_t count = readUnsignedShort();
  if (bytesAvailable() >= count) return std::string(readBytes(count));
  // The count is given back too: with 00 05 and only three bytes behind it, the position returns
  // to the 00.
  _position = start;
  _ranShort = true;
  return {};
}

void Bytes::writeFloat(float value) {
  put(std::bit_cast<std::uint32_t>(value), 4);
}
void Bytes::writeDouble(double value) {
  put(std::bit_cast<std::uint64_t>(value), 8);
}

bool Bytes::writeText(std::string_view text) {
  if (text.size() > 0xFFFF) return false;
  writeShort(static_cast<std::int32_t>(text.size()));
  writeBytes(text);
  return true;
}

void Bytes::put(std::uint64_t value, int width) {
  // Highest byte first: 0x1234 in width 2 appends 0x12, then 0x34.
  for (int shift = 8 * (width - 1); shift >= 0; shift -= 8) {
    _content += static_cast<char>(value >> shift);
  }
}

}  // namespace runtime
