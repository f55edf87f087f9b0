#pragma once

#include <cstdint>
#include <string>
#include <string_view>

#include "runtime/objects/Ref.h"

namespace runtime {

/// A buffer of bytes that is written at its end and read from its position on; numbers are
/// big-endian. Reading more than there is gives 0 or "", leaves the position where it is, and is
/// remembered in `ranShort()`, so that a reader of many fields may ask once, at the end.
class Bytes : public Counted {
 public:
  Bytes() = default;
  explicit Bytes(std::string content) : _content(std::move(content)) {}

  const std::string& content() const { return _content; }
  /// Replaces everything; the position goes to the start.
  void setContent(std::string content);
  void clear() { setContent({}); }
  /// Drops what was read already; the rest moves to the start.
  void dropRead();

  std::size_t length() const { return _content.size(); }
  std::size_t position() const { return _position; }
  void setPosition(std::size_t position);
  std::size_t bytesAvailable() const { return _content.size() - _position; }
  bool ranShort() const { return _ranShort; }

  std::int8_t readByte() { return static_cast<std::int8_t>(take(1)); }
  std::uint8_t readUnsignedByte() { return static_cast<std::uint8_t>(take(1)); }
  std::int16_t readShort() { return static_cast<std::int16_t>(take(2)); }
  std::uint16_t readUnsignedShort() { return static_cast<std::uint16_t>(take(2)); }
  std::int32_t readInt() { return static_cast<std::int32_t>(take(4)); }
  std::uint32_t readUnsignedInt() { return static_cast<std::uint32_t>(take(4)); }
  float readFloat();
  double readDouble();
  /// The next bytes, to be used before the buffer changes.
  std::string_view readBytes(std::size_t count);
  /// A text behind its unsigned 16-bit count of bytes.
  std::string readText();

  void writeByte(std::int32_t value) { put(static_cast<std::uint32_t>(value), 1); }
  void writeShort(std::int32_t value) { put(static_cast<std::uint32_t>(value), 2); }
  void writeInt(std::int32_t value) { put(static_cast<std::uint32_t>(value), 4); }
  void writeUnsignedInt(std::uint32_t value) { put(value, 4); }
  void writeFloat(float value);
  void writeDouble(double value);
  void writeBytes(std::string_view bytes) { _content += bytes; }
  /// At most 65535 bytes; false, and nothing written, when the text is longer.
  bool writeText(std::string_view text);

 private:
  /// The next `width` bytes as a number, 0 when they are not all there.
  std::uint64_t take(std::size_t width) {
    if (bytesAvailable() < width) {
      _ranShort = true;
      return 0;
    }
    std::uint64_t value = 0;
    for (std::size_t i = 0; i < width; ++i) {
      value = value << 8 | static_cast<unsigned char>(_content[_position++]);
    }
    return value;
  }
  void put(std::uint64_t value, int width);

  std::string _content;
  std::size_t _position = 0;
  bool _ranShort = false;
};

}  // namespace runtime
