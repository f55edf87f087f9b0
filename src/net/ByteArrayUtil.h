#pragma once

#include <limits>

#include "runtime/formats/Bytes.h"

namespace net {

/// The byte forms of the protocol's basic types. A payload may end early: a field that is not all
/// there reads as 0, false, not-a-number or "", and leaves its bytes to the next field.
class ByteArrayUtil {
 public:
  using Bytes = runtime::Bytes;

  static bool readBoolean(Bytes& bytes) { return bytes.readByte() != 0; }
  static int readByte(Bytes& bytes) { return bytes.readByte(); }
  static int readShort(Bytes& bytes) { return bytes.readShort(); }
  static int readInt(Bytes& bytes) { return bytes.readInt(); }
  static std::uint32_t readUnsignedInt(Bytes& bytes) { return bytes.readUnsignedInt(); }
  static double readLong(Bytes& bytes);
  static double readFloat(Bytes& bytes) {
    return bytes.bytesAvailable() < 4 ? std::numeric_limits<double>::quiet_NaN()
                                      : bytes.readFloat();
  }
  static double readDouble(Bytes& bytes) {
    return bytes.bytesAvailable() < 8 ? std::numeric_limits<double>::quiet_NaN()
                                      : bytes.readDouble();
  }
  static std::string readUTF_8(Bytes& bytes);

  static void writeBoolean(Bytes& bytes, bool value) { bytes.writeByte(value); }
  static void writeByte(Bytes& bytes, int value) { bytes.writeByte(value); }
  static void writeShort(Bytes& bytes, int value) { bytes.writeShort(value); }
  static void writeInt(Bytes& bytes, int value) { bytes.writeInt(value); }
  static void writeLong(Bytes& bytes, double value);
  static void writeFloat(Bytes& bytes, double value) {
    bytes.writeFloat(static_cast<float>(value));
  }
  static void writeDouble(Bytes& bytes, double value) { bytes.writeDouble(value); }
  /// A text of more than 65535 bytes cannot travel; it is cut at a whole character.
  static void writeUTF_8(Bytes& bytes, std::string_view text);
};

}  // namespace net
