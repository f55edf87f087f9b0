#pragma once

#include <cstdint>
#include <span>
#include <vector>

#include "runtime/display/BitmapData.h"

namespace runtime {

/// Both decode straight into the bitmap's pixels, on any thread. Nothing when the file is of
/// another kind, broken or too large.
Ref<BitmapData> readPng(std::span<const std::uint8_t> file);
Ref<BitmapData> readJpeg(std::span<const std::uint8_t> file);

/// Nothing when a pixel is not opaque, since such a file could not tell.
std::vector<std::uint8_t> writeJpeg(const BitmapData& bitmap);

}  // namespace runtime
