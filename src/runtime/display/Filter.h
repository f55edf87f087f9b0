#pragma once

#include <array>
#include <cstdint>

namespace runtime {

/// A pixel effect on a node and everything in it.
struct Filter {
  enum class Kind { Glow, Blur, ColorMatrix };

  /// A coloured halo around the shape; strong and narrow it is a text's outline.
  static Filter glow(std::uint32_t color, double alpha = 1, double blurX = 6, double blurY = 6,
                     double strength = 2, int quality = 1);
  static Filter blur(double blurX, double blurY, int quality = 1);
  /// Four rows of five: each new channel from red, green, blue, alpha and a constant.
  static Filter colorMatrix(const std::array<double, 20>& matrix);
  static Filter grey();

  /// How far it reaches beyond the node on each side.
  double margin() const;
  friend bool operator==(const Filter&, const Filter&) = default;

  Kind kind = Kind::Blur;
  std::uint32_t color = 0;
  double alpha = 1, blurX = 0, blurY = 0, strength = 1;
  int quality = 1;
  std::array<double, 20> matrix{};
};

class BitmapData;

/// Applies the filter in place; lengths grow by `scale`. The bitmap must have room for the margin.
void applyFilter(BitmapData& bitmap, const Filter& filter, double scale);

}  // namespace runtime
