/*
 * Keeps a bitmap in a cairo image surface and lets it be read, filled, copied, recoloured and
 * drawn on. Colours go in and out straight but are stored multiplied by their alpha, so each
 * access converts. Direct access to the pixels needs a flush before it, and a change ends in
 * touched, which tells cairo and the pictures and drops the recoloured copy.
 */
#include "runtime/display/BitmapData.h"

#include <algorithm>
#include <array>
#include <cstring>

#include "runtime/display/ImageFile.h"
#include "runtime/display/Painter.h"
#include "runtime/display/Picture.h"
#include "runtime/display/Pixels.h"

namespace runtime {
namespace {

std::uint32_t* row(cairo_surface_t* surface, int y) {
  // The stride is in bytes and may exceed the width times 4, so the row is found before the cast
  // to pixels.
  return reinterpret_cast<std::uint32_t*>(cairo_image_surface_get_data(surface) +
                                          std::size_t(y) * cairo_image_surface_get_stride(surface));
}

/// What a colour transform makes of every value of one channel, moved to its place in a pixel.
using Channel = std::array<std::uint32_t, 256>;
// With multiplier 0.5 and offset 20 the value 200 becomes 120, shifted to its channel. Four such
// tables replace the arithmetic for every pixel.
Channel channelOf(double multiplier, double offset, int shift) {
  Channel values;
  for (int i = 0; i < 256; ++i) {
    values[i] = static_cast<std::uint32_t>(std::clamp(i * multiplier + offset, 0.0, 255.0))
                << shift;
  }
  return values;
}

}  // namespace

BitmapData::BitmapData(int width, int height, std::uint32_t fill)
    : _surface(cairo_image_surface_create(CAIRO_FORMAT_ARGB32,
                                          std::clamp(width, 1, MostPixelsASide),
                                          std::clamp(height, 1, MostPixelsASide))) {
  // Cairo hands out a cleared surface, so a fill of 0 needs no work.
  if (fill) fillRect({0, 0, double(width), double(height)}, fill);
}

BitmapData::BitmapData(cairo_surface_t* surface) : _surface(surface) {}

BitmapData::~BitmapData() {
  dispose();
}

Ref<BitmapData> BitmapData::decode(std::span<const std::uint8_t> bytes) {
  Ref<BitmapData> png = readPng(bytes);
  return png ? png : readJpeg(bytes);
}

std::vector<std::uint8_t> BitmapData::encodePng() const {
  std::vector<std::uint8_t> bytes;
  if (disposed()) return bytes;
  auto append = [](void* target, const unsigned char* data, unsigned length) {
    auto* all = static_cast<std::vector<std::uint8_t>*>(target);
    all->insert(all->end(), data, data + length);
    return CAIRO_STATUS_SUCCESS;
  };
  cairo_surface_write_to_png_stream(_surface, append, &bytes);
  return bytes;
}

int BitmapData::width() const {
  return _surface ? cairo_image_surface_get_width(_surface) : 0;
}
int BitmapData::height() const {
  return _surface ? cairo_image_surface_get_height(_surface) : 0;
}

void BitmapData::dispose() {
  if (_surface) cairo_surface_destroy(std::exchange(_surface, nullptr));
  _recolored = nullptr;
  for (Picture* picture : _pictures) picture->areaChanged();
}

// A disposed bitmap gives a clear one of 1 by 1, because the constructor raises its sides of 0 to
// 1 and copyPixels returns at once.
Ref<BitmapData> BitmapData::clone() const {
  auto copy = make<BitmapData>(width(), height());
  copy->copyPixels(*this, bounds(), {});
  return copy;
}

std::uint32_t BitmapData::pixel(int x, int y) const {
  if (x < 0 || y < 0 || x >= width() || y >= height()) return 0;
  cairo_surface_flush(_surface);
  return straight(row(_surface, y)[x]);
}

void BitmapData::setPixel(int x, int y, std::uint32_t color) {
  fillRect({double(x), double(y), 1, 1}, color);
}

// Replaces the pixels, alpha included, instead of blending over them.
void BitmapData::fillRect(const Rect& area, std::uint32_t color) {
  Rect inside = area.wholePixels().shared(bounds());
  if (inside.empty()) return;
  cairo_surface_flush(_surface);
  for (int y = int(inside.y); y < int(inside.bottom()); ++y) {
    std::fill_n(row(_surface, y) + int(inside.x), int(inside.width), premultiplied(color));
  }
  touched();
}

void BitmapData::copyPixels(const BitmapData& source, const Rect& area, Point to) {
  if (disposed() || source.disposed()) return;
  Rect from = area.wholePixels().shared(source.bounds());
  // The shift comes from the area as asked for, before clipping, so that pixels keep their places:
  // an area from x = -3 copied to 0 has its first real pixel land at 3.
  double dx = std::floor(to.x) - std::floor(area.x), dy = std::floor(to.y) - std::floor(area.y);
  Rect here = Rect{from.x + dx, from.y + dy, from.width, from.height}.shared(bounds());
  if (from.empty() || here.empty()) return;
  cairo_surface_flush(source._surface);
  cairo_surface_flush(_surface);
  for (int i = 0; i < int(here.height); ++i) {
    // Moving down within one bitmap goes from the bottom up; with dy = 1, copying row 0 first
    // would overwrite row 1 before it was read. memmove takes care of overlap within a row.
    int y = int(dy > 0 ? here.bottom() - 1 - i : here.y + i);  // the source may be this very bitmap
    std::memmove(row(_surface, y) + int(here.x),
                 row(source._surface, y - int(dy)) + int(here.x - dx), std::size_t(here.width) * 4);
  }
  touched();
}

void BitmapData::mapColors(const std::function<std::uint32_t(std::uint32_t)>& change) {
  if (disposed()) return;
  cairo_surface_flush(_surface);
  for (int y = 0; y < height(); ++y) {
    for (std::uint32_t& pixel : std::span(row(_surface, y), width())) {
      // Fully transparent pixels stay as they are and `change` is not called for them.
      if (pixel != 0) pixel = premultiplied(change(straight(pixel)));
    }
  }
  touched();
}

void BitmapData::draw(const Node& node, const Matrix& matrix, const ColorTransform& color) {
  if (disposed()) return;
  cairo_t* cairo = cairo_create(_surface);
  Painter(cairo, matrix, color).drawContent(node);
  cairo_destroy(cairo);
  touched();
}

// Keeps one result, for the last transform. Another transform rewrites the same bitmap in place,
// and any change to the pixels drops it, so the reference should not be held beyond its immediate
// use.
const BitmapData& BitmapData::recolored(const ColorTransform& c) const {
  if (_recolored && _recoloring == c) return *_recolored;
  if (!_recolored) _recolored = make<BitmapData>(width(), height());
  _recoloring = c;
  Channel alphas = channelOf(c.alphaMultiplier, c.alphaOffset, 24);
  Channel reds = channelOf(c.redMultiplier, c.redOffset, 16);
  Channel greens = channelOf(c.greenMultiplier, c.greenOffset, 8);
  Channel blues = channelOf(c.blueMultiplier, c.blueOffset, 0);
  auto change = [&](std::uint32_t pixel) {
    // A clear pixel stays clear, even when the transform has an alpha offset.
    if (pixel == 0) return pixel;
    std::uint32_t color = straight(pixel);
    return premultiplied(alphas[color >> 24] | reds[color >> 16 & 0xFF] |
                         greens[color >> 8 & 0xFF] | blues[color & 0xFF]);
  };
  cairo_surface_flush(_surface);
  for (int y = 0; y < height(); ++y) {
    const std::uint32_t* from = row(_surface, y);
    std::transform(from, from + width(), row(_recolored->_surface, y), change);
  }
  cairo_surface_mark_dirty(_recolored->_surface);
  return *_recolored;
}

// Every method that changes pixels has to end here, or pictures and the recoloured copy would go
// on showing the old ones.
void BitmapData::touched() {
  if (disposed()) return;
  cairo_surface_mark_dirty(_surface);
  _recolored = nullptr;
  for (Picture* picture : _pictures) picture->lookChanged();
}

}  // namespace runtime
