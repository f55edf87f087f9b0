#pragma once

#include "runtime/formats/Bytes.h"

namespace net {

/// What the server sends: an answer, or a push when the serial number is below 1.
inline std::string frame(int sn, int cmd, std::string_view payload = "", int flag = 0) {
  runtime::Bytes bytes;
  bytes.writeShort(0xCAFE);
  bytes.writeShort(static_cast<int>(payload.size()) + 5);
  bytes.writeShort(sn);
  bytes.writeByte(flag);
  bytes.writeShort(cmd);
  bytes.writeBytes(payload);
  return bytes.content();
}

}  // namespace net
