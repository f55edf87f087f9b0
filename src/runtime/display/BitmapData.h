#pragma once

#include <cairo.h>
#include <cstdint>
#include <functional>
#include <memory>
#include <span>
#include <vector>

#include "runtime/display/Geometry.h"
#include "runtime/objects/Ref.h"

namespace runtime {

class Node;
class Picture;

/// Pixels, shared by every picture that shows them. Colours are 0xAARRGGBB, not premultiplied.
/// Once disposed it is empty: it draws nothing and its size is 0.
class BitmapData : public Counted {
 public:
  BitmapData(int width, int height, std::uint32_t fill = 0);
  /// Takes over a surface of premultiplied 32-bit pixels.
  explicit BitmapData(cairo_surface_t* surface);
  ~BitmapData() override;
  BitmapData(const BitmapData&) = delete;
  BitmapData& operator=(const BitmapData&) = delete;

  /// Decodes a JPEG or PNG file; nothing when the bytes are neither or are broken.
  static Ref<BitmapData> decode(std::span<const std::uint8_t> bytes);
  std::vector<std::uint8_t> encodePng() const;

  int width() const;
  int height() const;
  Rect bounds() const { return {0, 0, double(width()), double(height())}; }
  bool disposed() const { return _surface == nullptr; }
  void dispose();
  Ref<BitmapData> clone() const;

  std::uint32_t pixel(int x, int y) const;  ///< 0 outside
  void setPixel(int x, int y, std::uint32_t color);
  void fillRect(const Rect& area, std::uint32_t color);
  /// Replaces pixels by those of `area` of another bitmap, without blending.
  void copyPixels(const BitmapData& source, const Rect& area, Point to);
  void mapColors(const std::function<std::uint32_t(std::uint32_t)>& change);
  /// Draws a node (its content, not its own place in its parent) on top of the pixels.
  void draw(const Node& node, const Matrix& matrix = {}, const ColorTransform& color = {});

  /// This bitmap with a colour transform applied, kept for the next frame that asks for the same.
  const BitmapData& recolored(const ColorTransform& color) const;

  /// For drawing with Cairo; call `touched()` after changing pixels behind its back.
  cairo_surface_t* surface() const { return _surface; }
  void touched();

 private:
  friend class Picture;

  cairo_surface_t* _surface = nullptr;
  std::vector<Picture*> _pictures;  // that show it, to be told of changes
  mutable Ref<BitmapData> _recolored;
  mutable ColorTransform _recoloring;
};

}  // namespace runtime
