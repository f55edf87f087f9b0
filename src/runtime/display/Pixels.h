/*
 * Views a Cairo image surface as one run of pixels and converts colours, alpha in the top byte, to
 * and from the premultiplied form that Cairo's ARGB surfaces hold.
 */
#pragma once

#include <algorithm>
#include <cairo.h>
#include <cstdint>
#include <span>

namespace runtime {

constexpr int MostPixelsASide = 16384;

/// All rows of a surface of 32-bit pixels, which have no gaps between them.
inline std::span<std::uint32_t> pixelsOf(cairo_surface_t* surface) {
  return {reinterpret_cast<std::uint32_t*>(cairo_image_surface_get_data(surface)),
          std::size_t(cairo_image_surface_get_width(surface)) *
              cairo_image_surface_get_height(surface)};
}

inline std::uint32_t premultiplied(std::uint32_t color) {
  std::uint32_t alpha = color >> 24;
  if (alpha == 255 || alpha == 0) return alpha ? color : 0;
  // Rounds to the nearest: channel 100 at alpha 128 gives (12800 + 127) / 255 = 50.
  auto channel = [&](int shift) { return ((color >> shift & 0xFF) * alpha + 127) / 255 << shift; };
  return alpha << 24 | channel(16) | channel(8) | channel(0);
}

inline std::uint32_t straight(std::uint32_t color) {
  std::uint32_t alpha = color >> 24;
  if (alpha == 255 || alpha == 0) return alpha ? color : 0;
  auto channel = [&](int shift) {
    // Undoes premultiplied(), 50 at alpha 128 giving (12750 + 64) / 128 = 100; the cap keeps a
    // channel greater than alpha from spilling into its neighbour.
    return std::min(255u, ((color >> shift & 0xFF) * 255 + alpha / 2) / alpha) << shift;
  };
  return alpha << 24 | channel(16) | channel(8) | channel(0);
}

inline void premultiply(std::span<std::uint32_t> pixels) {
  for (std::uint32_t& pixel : pixels) pixel = premultiplied(pixel);
}

}  // namespace runtime
