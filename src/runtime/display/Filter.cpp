/*
 * Changes a bitmap's pixels in place by a blur, a glow or a colour matrix. Blur and glow copy
 * channels into float planes, run box blurs along rows and columns and write the result back
 * through Planes, while the matrix goes through mapColors(). Planes points straight into the
 * surface's premultiplied bytes, so the surface must outlive it and touched() must follow the
 * writes. The bitmap needs its margin beforehand, since what a blur spreads past the edge is lost.
 */
#include "runtime/display/Filter.h"

#include <algorithm>
#include <cmath>
#include <vector>

#include "runtime/display/BitmapData.h"

namespace runtime {
namespace {

/// The bitmap's pixels row by row, and its channels as planes that can be blurred one by one.
class Planes {
 public:
  explicit Planes(BitmapData& bitmap) : width(bitmap.width()), height(bitmap.height()) {
    // Cairo may hold drawing back, so it must be flushed before the bytes are read directly.
    cairo_surface_flush(bitmap.surface());
    _bytes = cairo_image_surface_get_data(bitmap.surface());
    _stride = cairo_image_surface_get_stride(bitmap.surface());
  }
  std::uint32_t* row(int y) const {
    // The stride counts bytes and may be more than four times the width, so rows are found by it
    // and not by the width.
    return reinterpret_cast<std::uint32_t*>(_bytes + std::size_t(y) * _stride);
  }
  std::vector<float> channel(int shift) const {
    std::vector<float> plane(std::size_t(width) * height);
    for (int y = 0; y < height; ++y) {
      for (int x = 0; x < width; ++x) plane[std::size_t(y) * width + x] = row(y)[x] >> shift & 0xFF;
    }
    return plane;
  }

  const int width, height;

 private:
  unsigned char* _bytes;
  int _stride;
};

/// A box blur of one line of `count` values that lie `step` apart.
void blurLine(float* line, int count, int step, double size, std::vector<float>& sums) {
  // sums[i] is the total of the first i values, so any stretch costs one subtraction whatever the
  // blur size. It also lets the line be overwritten while it is still being averaged.
  sums.assign(count + 1, 0);
  for (int i = 0; i < count; ++i) sums[i + 1] = sums[i] + line[std::size_t(i) * step];
  double reach = (size - 1) / 2;
  int whole = static_cast<int>(reach);
  // A size that is not an odd whole number gives the two outermost values a part weight: size 4
  // reaches 1.5, so three values count fully and one on each side by half, 4 in all. Values beyond
  // the ends count as 0.
  float part = static_cast<float>(reach - whole), total = static_cast<float>(size);
  auto at = [&](int i) { return i < 0 || i >= count ? 0.0f : sums[i + 1] - sums[i]; };
  for (int i = 0; i < count; ++i) {
    float inner = sums[std::min(i + whole + 1, count)] - sums[std::max(i - whole, 0)];
    line[std::size_t(i) * step] = (inner + part * (at(i - whole - 1) + at(i + whole + 1))) / total;
  }
}

void blurPlane(std::vector<float>& plane, int width, int height, const Filter& filter,
               double scale) {
  std::vector<float> sums;
  double x = filter.blurX * scale, y = filter.blurY * scale;
  for (int pass = 0; pass < std::clamp(filter.quality, 1, 15); ++pass) {
    // A size of 1 or less leaves its direction unblurred. Columns are lines whose values lie one
    // row width apart.
    for (int i = 0; x > 1 && i < height; ++i)
      blurLine(&plane[std::size_t(i) * width], width, 1, x, sums);
    for (int i = 0; y > 1 && i < width; ++i) blurLine(&plane[i], height, width, y, sums);
  }
}

std::uint32_t channelOf(float value, int shift) {
  // Adding a half rounds to the nearest whole number, and the limits keep a channel from spilling
  // into its neighbours.
  return static_cast<std::uint32_t>(std::clamp(value + 0.5f, 0.0f, 255.0f)) << shift;
}

void blurBitmap(const Planes& planes, const Filter& filter, double scale) {
  // Alpha is blurred with the same weights as the premultiplied colours, so no colour comes to
  // exceed its alpha.
  for (int shift : {0, 8, 16, 24}) {
    std::vector<float> plane = planes.channel(shift);
    blurPlane(plane, planes.width, planes.height, filter, scale);
    for (int y = 0; y < planes.height; ++y) {
      for (int x = 0; x < planes.width; ++x) {
        std::uint32_t& pixel = planes.row(y)[x];
        pixel = (pixel & ~(0xFFu << shift)) |
                channelOf(plane[std::size_t(y) * planes.width + x], shift);
      }
    }
  }
}

/// Lays the blurred shape, in the glow's colour, under the bitmap.
void glowBitmap(const Planes& planes, const Filter& filter, double scale) {
  std::vector<float> shape = planes.channel(24);
  blurPlane(shape, planes.width, planes.height, filter, scale);
  for (int y = 0; y < planes.height; ++y) {
    for (int x = 0; x < planes.width; ++x) {
      std::uint32_t& pixel = planes.row(y)[x];
      float halo =
          std::min(255.0f, shape[std::size_t(y) * planes.width + x] * float(filter.strength)) *
          float(filter.alpha);
      // The halo shows only as far as the pixel lets it through: a halo of 200 under alpha 51 adds
      // 200 * 204 / 255 = 160, which makes the new alpha 211.
      float under = halo * float(255 - (pixel >> 24)) / 255;
      auto mixed = [&](int shift, float color) {
        return channelOf(float(pixel >> shift & 0xFF) + under * color / 255, shift);
      };
      pixel = mixed(24, 255) | mixed(16, filter.color >> 16 & 0xFF) |
              mixed(8, filter.color >> 8 & 0xFF) | mixed(0, filter.color & 0xFF);
    }
  }
}

void mixChannels(BitmapData& bitmap, const std::array<double, 20>& m) {
  bitmap.mapColors([&](std::uint32_t color) {
    double from[] = {double(color >> 16 & 0xFF), double(color >> 8 & 0xFF), double(color & 0xFF),
                     double(color >> 24)};
    auto channel = [&](int row, int shift) {
      // The fifth number of a row is the constant, added on the 0 to 255 scale. Rows come as red,
      // green, blue, alpha, hence the shifts 16, 8, 0 and 24 below.
      double value = m[row * 5 + 4];
      for (int i = 0; i < 4; ++i) value += m[row * 5 + i] * from[i];
      return channelOf(float(value), shift);
    };
    return channel(0, 16) | channel(1, 8) | channel(2, 0) | channel(3, 24);
  });
}

}  // namespace

Filter Filter::glow(std::uint32_t color, double alpha, double blurX, double blurY, double strength,
                    int quality) {
  // The values follow the order of the fields in Filter, here and in the two functions below, so
  // they must change together.
  return {Kind::Glow, color, alpha, blurX, blurY, strength, quality, {}};
}

Filter Filter::blur(double blurX, double blurY, int quality) {
  return {Kind::Blur, 0, 1, blurX, blurY, 1, quality, {}};
}

Filter Filter::colorMatrix(const std::array<double, 20>& matrix) {
  return {Kind::ColorMatrix, 0, 1, 0, 0, 1, 1, matrix};
}

Filter Filter::grey() {
  // The weights add up to 1, so white stays white and black stays black; pure red becomes 79 in
  // all three channels.
  constexpr double R = 0.3086, G = 0.6094, B = 0.082;
  return colorMatrix({R, G, B, 0, 0, R, G, B, 0, 0, R, G, B, 0, 0, 0, 0, 0, 1, 0});
}

double Filter::margin() const {
  // One margin serves both directions, in lengths before scaling: a blur of 5 by 3 with quality 3
  // gives 7.5, rounded up to 8, plus 1, so 9.
  return kind == Kind::ColorMatrix ? 0 : std::ceil(std::max(blurX, blurY) / 2 * quality) + 1;
}

void applyFilter(BitmapData& bitmap, const Filter& filter, double scale) {
  // A disposed bitmap has no surface for Planes to read.
  if (bitmap.disposed()) return;
  switch (filter.kind) {
    case Filter::Kind::Blur:
      blurBitmap(Planes(bitmap), filter, scale);
      break;
    case Filter::Kind::Glow:
      glowBitmap(Planes(bitmap), filter, scale);
      break;
    case Filter::Kind::ColorMatrix:
      mixChannels(bitmap, filter.matrix);
      break;
  }
  bitmap.touched();
}

}  // namespace runtime
