/*
 * Turns pictures, animations and tweens into bytes and returns them deflated. Values follow one
 * another without names, so the order and the width of each write are the format, and a change
 * here needs the same change in the decoders. Images and the materials of an animation have their
 * length in front. One FrameWriter serves a whole file and leaves out a colour that equals the one
 * before, so a reader has to carry the last colour from one animation or tween into the next.
 */
#include "Formats.h"

#include <algorithm>

#include "data/decoders/McFrameType.h"
#include "runtime/display/ImageFile.h"
#include "runtime/formats/Bytes.h"
#include "runtime/formats/Compress.h"

using data::McFrameType;
using runtime::BitmapData;
using runtime::Bytes;
using runtime::ColorTransform;
using runtime::Ref;

namespace {

/// A backdrop is decoded whenever its scene opens, and much faster from JPEG than from PNG.
std::vector<std::uint8_t> fileOf(const BitmapData& bitmap) {
  constexpr double SmallestBackdrop = 400 * 400;
  std::vector<std::uint8_t> jpeg;
  if (bitmap.bounds().size() >= SmallestBackdrop) jpeg = runtime::writeJpeg(bitmap);
  // An empty result means that the picture is below the limit or that no JPEG came out of it; both
  // end as PNG.
  return jpeg.empty() ? bitmap.encodePng() : jpeg;
}

void writeImage(Bytes& bytes, const BitmapData& bitmap) {
  std::vector<std::uint8_t> file = fileOf(bitmap);
  bytes.writeUnsignedInt(std::uint32_t(file.size()));
  bytes.writeBytes({reinterpret_cast<const char*>(file.data()), file.size()});
}

void writeNumbers(Bytes& bytes, std::initializer_list<double> numbers) {
  for (double number : numbers) bytes.writeFloat(float(number));
}

/// Writes what the frames of animations and tweens have in common.
class FrameWriter {
 public:
  explicit FrameWriter(Bytes& bytes) : _bytes(bytes) {}

  template <class Frame>
  void write(const Frame& frame) {
    const runtime::Matrix& m = frame.matrix;
    writeNumbers(_bytes, {m.a, m.b, m.c, m.d, m.tx, m.ty});
    // Colours are compared by value, so equal ones in separate objects count as the same. Nothing
    // comes before the first frame of a file, so its colour is always written.
    bool same = _last && *_last == *frame.colorTransform;
    // A 1 tells the reader that no colour follows and the last one holds.
    _bytes.writeByte(same);
    if (!same) writeColor(*frame.colorTransform);
    _last = frame.colorTransform;
    _bytes.writeText(runtime::blendModeName(frame.blendMode));
  }

 private:
  void writeColor(const ColorTransform& color) {
    // Multiplier and offset alternate for each channel, in the order red, green, blue, alpha.
    writeNumbers(
        _bytes, {color.redMultiplier, color.redOffset, color.greenMultiplier, color.greenOffset,
                 color.blueMultiplier, color.blueOffset, color.alphaMultiplier, color.alphaOffset});
  }

  Bytes& _bytes;
  std::shared_ptr<const ColorTransform> _last;
};

void writeAnimation(Bytes& bytes, const data::AntData& animation, FrameWriter& writer) {
  bytes.writeShort(int(animation.frames.size()));
  for (const data::AntChildDataSet& frame : animation.frames) {
    bytes.writeShort(int(frame.childs.size()));
    for (const data::AntChildData& child : frame.childs) {
      bytes.writeShort(child.id);
      bytes.writeShort(child.initFrame);
      writer.write(child);
    }
  }
  // Gathered apart, because their length in bytes goes first and is known only once they are
  // written.
  Bytes materials;
  for (const auto& [layer, name] : animation.materials) {
    materials.writeShort(layer);
    materials.writeText(name);
  }
  bytes.writeUnsignedInt(std::uint32_t(materials.length()));
  bytes.writeBytes(materials.content());
}

/// Puts pictures side by side into one.
class Atlas {
 public:
  explicit Atlas(const std::vector<Image>& frames) {
    for (const Image& frame : frames) {
      // A bitmap is recognised by its address, so one that returns later shares its place, while
      // an equal copy gets another.
      if (!frame.bitmap || _places.contains(frame.bitmap.get())) continue;
      // Rows fill from the left: widths of 1000, 1000 and 500 put the third picture in a new row,
      // as 2500 is more than 2048. The new row starts below everything placed so far. A picture
      // wider than the limit is still placed and widens the whole.
      if (_x + frame.bitmap->width() > Widest) {
        _y = _height;
        _x = 0;
      }
      _places[frame.bitmap.get()] = {double(_x), double(_y)};
      _x += frame.bitmap->width();
      _width = std::max(_width, _x);
      _height = std::max(_height, _y + frame.bitmap->height());
    }
  }

  runtime::Point place(const BitmapData* bitmap) const { return _places.at(bitmap); }
  Ref<BitmapData> draw() const {
    auto all = runtime::make<BitmapData>(_width, _height);
    // The map goes by address and not by frame, which does no harm as the places do not overlap.
    for (const auto& [bitmap, place] : _places) {
      all->copyPixels(*bitmap, bitmap->bounds(), place);
    }
    return all;
  }

 private:
  static constexpr int Widest = 2048;
  std::map<const BitmapData*, runtime::Point> _places;
  // The size starts at 1 by 1, so a material whose frames have no bitmap still gets an image.
  int _x = 0, _y = 0, _width = 1, _height = 1;
};

}  // namespace

std::string writeImg(const Image& image) {
  Bytes bytes;
  writeImage(bytes, *image.bitmap);
  // The place is left out when both numbers are 0, so a reader can tell only by whether bytes
  // remain after the image.
  if (image.x || image.y) {
    bytes.writeShort(image.x);
    bytes.writeShort(image.y);
  }
  return runtime::deflated(bytes.content());
}

std::string writeAm(const std::vector<Image>& frames) {
  Bytes bytes;
  Atlas atlas(frames);
  bytes.writeByte(true);
  writeImage(bytes, *atlas.draw());
  const Image* before = nullptr;
  for (const Image& frame : frames) {
    // Only the bitmaps are compared, not x and y. The frames A, A, none, none, A become KEY, COPY,
    // EMPTY, COPY, KEY, and both keys point to the same place in the atlas.
    bool again = before && before->bitmap == frame.bitmap;
    before = &frame;
    if (again || !frame.bitmap) {
      bytes.writeByte(again ? McFrameType::COPY : McFrameType::EMPTY);
      continue;
    }
    runtime::Point place = atlas.place(frame.bitmap.get());
    bytes.writeByte(McFrameType::KEY);
    // First the frame's own offset, then where it lies in the atlas, then its size.
    for (int number : {frame.x, frame.y, int(place.x), int(place.y), frame.bitmap->width(),
                       frame.bitmap->height()}) {
      bytes.writeShort(number);
    }
  }
  return runtime::deflated(bytes.content());
}

std::string writeAd(const data::AntDataMap& animations) {
  Bytes bytes;
  FrameWriter writer(bytes);
  // The number of spaces is not written, so a reader goes on until the bytes end; within a space
  // the number of animations comes first.
  for (const auto& [name, space] : animations.spaces._content) {
    bytes.writeText(name);
    bytes.writeShort(space.length());
    for (const auto& [id, animation] : space._content) {
      bytes.writeShort(id);
      writeAnimation(bytes, *animation, writer);
    }
  }
  return runtime::deflated(bytes.content());
}

std::string writeFad(const data::FADataMap& tweens) {
  Bytes bytes;
  FrameWriter writer(bytes);
  // No total here either: each tween is its id, its number of frames, the frames and triggle.
  for (const auto& [id, tween] : tweens.tweens._content) {
    bytes.writeShort(id);
    bytes.writeShort(int(tween->frameDatas.size()));
    for (const data::FAFData& frame : tween->frameDatas) writer.write(frame);
    bytes.writeShort(tween->triggle);
  }
  return runtime::deflated(bytes.content());
}
