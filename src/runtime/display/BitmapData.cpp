#include "runtime/display/BitmapData.h"

#include <SDL_image.h>
#include <algorithm>
#include <array>
#include <cstring>

#include "runtime/display/Painter.h"
#include "runtime/display/Picture.h"

namespace runtime {
namespace {

constexpr int MostPixelsASide = 16384;

std::uint32_t premultiplied(std::uint32_t color) {
  std::uint32_t alpha = color >> 24;
  if (alpha == 255) return color;
  auto channel = [&](int shift) { return ((color >> shift & 0xFF) * alpha + 127) / 255 << shift; };
  return alpha << 24 | channel(16) | channel(8) | channel(0);
}

std::uint32_t straight(std::uint32_t color) {
  std::uint32_t alpha = color >> 24;
  if (alpha == 255 || alpha == 0) return alpha ? color : 0;
  auto channel = [&](int shift) {
    return std::min(255u, ((color >> shift & 0xFF) * 255 + alpha / 2) / alpha) << shift;
  };
  return alpha << 24 | channel(16) | channel(8) | channel(0);
}

std::uint32_t* row(cairo_surface_t* surface, int y) {
  return reinterpret_cast<std::uint32_t*>(cairo_image_surface_get_data(surface) +
                                          std::size_t(y) * cairo_image_surface_get_stride(surface));
}

/// What a colour transform makes of every value of one channel, moved to its place in a pixel.
using Channel = std::array<std::uint32_t, 256>;
Channel channelOf(double multiplier, double offset, int shift) {
  Channel values;
  for (int i = 0; i < 256; ++i) {
    values[i] = static_cast<std::uint32_t>(std::clamp(i * multiplier + offset, 0.0, 255.0))
                << shift;
  }
  return values;
}

unsigned number(std::span<const std::uint8_t> bytes, std::size_t at, int count) {
  unsigned value = 0;
  for (int i = 0; i < count; ++i) value = value << 8 | bytes[at + i];
  return value;
}

/// Whether a PNG file has all its parts up to the last; the library would read for ever behind the
/// end of one that is cut.
bool isWholePng(std::span<const std::uint8_t> bytes) {
  constexpr unsigned Last = 0x49454E44;  // "IEND"
  constexpr std::size_t Frame = 12;      // length, type and checksum of a part
  for (std::size_t at = 8; at + Frame <= bytes.size();) {
    std::size_t length = number(bytes, at, 4);
    if (length > bytes.size() - at - Frame) return false;
    if (number(bytes, at + 4, 4) == Last) return true;
    at += Frame + length;
  }
  return false;
}

/// Whether the file's header tells a size that may be decoded; it is read before any memory is
/// taken.
bool hasSaneSize(std::span<const std::uint8_t> bytes) {
  constexpr std::uint8_t Png[] = {0x89, 'P', 'N', 'G', '\r', '\n', 0x1A, '\n'};
  auto sane = [](unsigned w, unsigned h) {
    constexpr std::size_t MostPixels = 1 << 26;
    return w > 0 && h > 0 && w <= MostPixelsASide && h <= MostPixelsASide &&
           std::size_t(w) * h <= MostPixels;
  };
  if (bytes.size() > 24 && std::equal(std::begin(Png), std::end(Png), bytes.begin())) {
    return sane(number(bytes, 16, 4), number(bytes, 20, 4)) && isWholePng(bytes);
  }
  if (bytes.size() < 4 || bytes[0] != 0xFF || bytes[1] != 0xD8) return false;
  for (std::size_t at = 2; at + 9 < bytes.size();) {
    if (bytes[at] != 0xFF) return false;
    int marker = bytes[at + 1];
    if (marker == 0xFF) {
      ++at;
      continue;
    }
    bool frame =
        marker >= 0xC0 && marker <= 0xCF && marker != 0xC4 && marker != 0xC8 && marker != 0xCC;
    if (frame) return sane(number(bytes, at + 7, 2), number(bytes, at + 5, 2));
    at += 2 + number(bytes, at + 2, 2);
  }
  return false;
}

}  // namespace

BitmapData::BitmapData(int width, int height, std::uint32_t fill)
    : _surface(cairo_image_surface_create(CAIRO_FORMAT_ARGB32,
                                          std::clamp(width, 1, MostPixelsASide),
                                          std::clamp(height, 1, MostPixelsASide))) {
  if (fill) fillRect({0, 0, double(width), double(height)}, fill);
}

BitmapData::BitmapData(cairo_surface_t* surface) : _surface(surface) {}

BitmapData::~BitmapData() {
  dispose();
}

Ref<BitmapData> BitmapData::decode(std::span<const std::uint8_t> bytes) {
  if (!hasSaneSize(bytes)) return nullptr;
  // Several threads decode; only the first call may set the library up
  static const int formats = IMG_Init(IMG_INIT_PNG | IMG_INIT_JPG);
  if (!formats) return nullptr;
  SDL_RWops* stream = SDL_RWFromConstMem(bytes.data(), static_cast<int>(bytes.size()));
  SDL_Surface* read = IMG_Load_RW(stream, 1);
  SDL_Surface* image = read ? SDL_ConvertSurfaceFormat(read, SDL_PIXELFORMAT_ARGB8888, 0) : nullptr;
  SDL_FreeSurface(read);
  if (!image) return nullptr;
  auto bitmap = make<BitmapData>(image->w, image->h);
  for (int y = 0; y < image->h; ++y) {
    auto* from = reinterpret_cast<const std::uint32_t*>(
        static_cast<const std::uint8_t*>(image->pixels) + std::size_t(y) * image->pitch);
    std::transform(from, from + image->w, row(bitmap->_surface, y), premultiplied);
  }
  SDL_FreeSurface(image);
  bitmap->touched();
  return bitmap;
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
  double dx = std::floor(to.x) - std::floor(area.x), dy = std::floor(to.y) - std::floor(area.y);
  Rect here = Rect{from.x + dx, from.y + dy, from.width, from.height}.shared(bounds());
  if (from.empty() || here.empty()) return;
  cairo_surface_flush(source._surface);
  cairo_surface_flush(_surface);
  for (int i = 0; i < int(here.height); ++i) {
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

const BitmapData& BitmapData::recolored(const ColorTransform& c) const {
  if (_recolored && _recoloring == c) return *_recolored;
  if (!_recolored) _recolored = make<BitmapData>(width(), height());
  _recoloring = c;
  Channel alphas = channelOf(c.alphaMultiplier, c.alphaOffset, 24);
  Channel reds = channelOf(c.redMultiplier, c.redOffset, 16);
  Channel greens = channelOf(c.greenMultiplier, c.greenOffset, 8);
  Channel blues = channelOf(c.blueMultiplier, c.blueOffset, 0);
  auto change = [&](std::uint32_t pixel) {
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

void BitmapData::touched() {
  if (disposed()) return;
  cairo_surface_mark_dirty(_surface);
  _recolored = nullptr;
  for (Picture* picture : _pictures) picture->lookChanged();
}

}  // namespace runtime
