#pragma once

#include <string>

#include "runtime/formats/Bytes.h"
#include "runtime/formats/Compress.h"

namespace data {

/// Replaces a zlib stream by its content; false when it is none, or longer than any file of ours.
inline bool inflate(runtime::Bytes& bytes) {
  constexpr std::size_t Most = 64 << 20;
  auto content = runtime::inflated(bytes.content(), Most);
  if (content) bytes.setContent(std::move(*content));
  return content.has_value();
}

}  // namespace data
