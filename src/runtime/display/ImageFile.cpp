/*
 * Turns PNG and JPEG bytes into bitmaps, and opaque bitmaps into JPEG bytes. Both readers take the
 * size from the header, have bitmapIfSane judge it and then let the library write rows without
 * gaps into the new Cairo surface. Failure shows as a null reference or an empty vector.
 */
#include "runtime/display/ImageFile.h"

#include <algorithm>
#include <bit>
#include <memory>
#include <png.h>
#include <turbojpeg.h>

#include "runtime/display/Pixels.h"

namespace runtime {
namespace {

static_assert(std::endian::native == std::endian::little, "0xAARRGGBB is read as B, G, R, A");

using Codec = std::unique_ptr<void, decltype(&tjDestroy)>;

/// A few bytes of header can ask for any size.
Ref<BitmapData> bitmapIfSane(std::size_t width, std::size_t height) {
  constexpr std::size_t MostPixels = 1 << 26;
  // The sides are bounded before they are multiplied; 1 << 26 pixels is 8192 by 8192. A negative
  // int from the JPEG header arrives as a huge std::size_t and fails the side limit.
  bool sane = std::min(width, height) > 0 && std::max(width, height) <= MostPixelsASide &&
              width * height <= MostPixels;
  return sane ? make<BitmapData>(int(width), int(height)) : nullptr;
}

unsigned char* bytesOf(const BitmapData& bitmap) {
  return cairo_image_surface_get_data(bitmap.surface());
}

bool hasPngEnd(std::span<const std::uint8_t> file) {
  constexpr std::uint8_t End[] = {'I', 'E', 'N', 'D'};
  return !std::ranges::find_end(file, End).empty();
}

}  // namespace

Ref<BitmapData> readPng(std::span<const std::uint8_t> file) {
  png_image image{};
  image.version = PNG_IMAGE_VERSION;
  std::unique_ptr<png_image, decltype(&png_image_free)> freed(&image, png_image_free);
  if (!png_image_begin_read_from_memory(&image, file.data(), file.size())) return nullptr;
  Ref<BitmapData> bitmap = hasPngEnd(file) ? bitmapIfSane(image.width, image.height) : nullptr;
  if (!bitmap) return nullptr;
  // Read before the format is overwritten with one that has alpha in any case.
  const bool translucent = image.format & PNG_FORMAT_FLAG_ALPHA;
  image.format = PNG_FORMAT_BGRA;
  image.flags |= PNG_IMAGE_FLAG_16BIT_sRGB;
  if (!png_image_finish_read(&image, nullptr, bytesOf(*bitmap), 0, nullptr)) return nullptr;
  // PNG keeps colour apart from alpha, while Cairo's surfaces expect it multiplied in.
  if (translucent) premultiply(pixelsOf(bitmap->surface()));
  bitmap->touched();
  return bitmap;
}

Ref<BitmapData> readJpeg(std::span<const std::uint8_t> file) {
  Codec codec(tjInitDecompress(), tjDestroy);
  int width = 0, height = 0, sampling = 0, colors = 0;
  if (tjDecompressHeader3(codec.get(), file.data(), file.size(), &width, &height, &sampling,
                          &colors)) {
    return nullptr;
  }
  Ref<BitmapData> bitmap = bitmapIfSane(width, height);
  if (!bitmap) return nullptr;
  const bool flawed = tjDecompress2(codec.get(), file.data(), file.size(), bytesOf(*bitmap), width,
                                    0, height, TJPF_BGRA, TJFLAG_LIMITSCANS);
  // A mere warning also makes the call return nonzero; what was decoded is kept then, and a fatal
  // error discards it.
  if (flawed && tjGetErrorCode(codec.get()) == TJERR_FATAL) return nullptr;
  bitmap->touched();
  return bitmap;
}

std::vector<std::uint8_t> writeJpeg(const BitmapData& bitmap) {
  constexpr int Quality = 95;
  if (bitmap.disposed()) return {};
  cairo_surface_flush(bitmap.surface());
  auto isOpaque = [](std::uint32_t pixel) { return pixel >> 24 == 255; };
  // Opaque pixels are the same premultiplied or not, so they can go to the encoder as they are.
  if (!std::ranges::all_of(pixelsOf(bitmap.surface()), isOpaque)) return {};
  Codec codec(tjInitCompress(), tjDestroy);
  // The worst case for this size, since TJFLAG_NOREALLOC forbids the encoder to enlarge the
  // buffer. The call then sets size to the bytes written.
  unsigned long size = tjBufSize(bitmap.width(), bitmap.height(), TJSAMP_444);
  std::vector<std::uint8_t> file(size);
  unsigned char* target = file.data();
  const bool failed =
      tjCompress2(codec.get(), bytesOf(bitmap), bitmap.width(), 0, bitmap.height(), TJPF_BGRA,
                  &target, &size, TJSAMP_444, Quality, TJFLAG_NOREALLOC | TJFLAG_ACCURATEDCT);
  file.resize(failed ? 0 : size);
  return file;
}

}  // namespace runtime
