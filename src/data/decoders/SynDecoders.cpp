/*
 * Turns the bytes of resource files into values: AMF3 objects, sounds, maps of animations and maps
 * of tweens. The zlib formats are first inflated in place and then read from front to back. The
 * helpers share one `Bytes` and move its position on, so the order of the reads is the file format
 * and must not change. Loops end once a read has run short, and the two map decoders ask for that
 * again at the end, so a cut file gives an empty value and not half a map.
 */
#include "data/decoders/SynDecoders.h"

#include <cmath>

#include "data/AntData.h"
#include "data/FAData.h"
#include "data/decoders/Inflate.h"
#include "runtime/devices/Sound.h"
#include "runtime/formats/Amf3.h"

namespace data {
namespace {

using runtime::Bytes;
using runtime::ColorTransform;

/// Reads what the frames of animations and tweens have in common. A colour transform that is as the
/// one before is not written again.
class FrameReader {
 public:
  explicit FrameReader(Bytes& bytes) : _bytes(bytes) {}

  template <class Frame>
  void read(Frame& frame) {
    for (double* number : {&frame.matrix.a, &frame.matrix.b, &frame.matrix.c, &frame.matrix.d,
                           &frame.matrix.tx, &frame.matrix.ty}) {
      *number = real();
    }
    // Zero means that a new transform follows; any other byte keeps the last one. Frames without a
    // change share one constant object.
    if (!_bytes.readByte()) _color = color();
    frame.colorTransform = _color;
    frame.blendMode = runtime::blendModeByName(_bytes.readText());
  }

 private:
  double real() {
    double number = _bytes.readFloat();
    // NaN and infinity would spread through every later calculation with the matrix, so they count
    // as 0.
    return std::isfinite(number) ? number : 0;
  }

  std::shared_ptr<const ColorTransform> color() {
    ColorTransform color;
    for (double* number :
         {&color.redMultiplier, &color.redOffset, &color.greenMultiplier, &color.greenOffset,
          &color.blueMultiplier, &color.blueOffset, &color.alphaMultiplier, &color.alphaOffset}) {
      *number = real();
    }
    return std::make_shared<const ColorTransform>(color);
  }

  Bytes& _bytes;
  // Never null: frames before the first written transform get the default one.
  std::shared_ptr<const ColorTransform> _color = std::make_shared<const ColorTransform>();
};

/// Calls `read` as often as the next number says, as long as there are bytes.
template <class F>
void times(Bytes& bytes, F read) {
  // A count of 0 or less reads nothing. With a count of 30000 in a file that is cut in the third
  // entry, the third round still runs and the loop ends there.
  for (int left = bytes.readShort(); left > 0 && !bytes.ranShort(); --left) read();
}

AntData::Materials readMaterials(Bytes& bytes) {
  AntData::Materials materials;
  // The block gets its own copy and position, so a bad entry in it cannot read on into the next
  // animation.
  Bytes block{std::string(bytes.readBytes(bytes.readUnsignedInt()))};
  while (block.bytesAvailable() && !block.ranShort()) {
    // Read in its own statement, because C++ leaves open which argument of a call is evaluated
    // first.
    int layer = block.readShort();
    materials.put(layer, block.readText());
  }
  if (block.ranShort()) bytes.readBytes(bytes.length() + 1);  // so the whole counts as cut
  return materials;
}

// The reader comes from the caller, since the last colour transform carries over from one
// animation to the next.
Ref<AntData> readAnimation(Bytes& bytes, FrameReader& reader) {
  std::vector<AntChildDataSet> frames;
  times(bytes, [&] {
    std::vector<AntChildData>& childs = frames.emplace_back().childs;
    times(bytes, [&] {
      AntChildData& child = childs.emplace_back();
      child.id = bytes.readShort();
      child.initFrame = bytes.readShort();
      reader.read(child);
    });
  });
  AntData::Materials materials = readMaterials(bytes);
  return core::make<AntData>(std::move(frames), std::move(materials));
}

}  // namespace

Value KBFDecoder::decode(Bytes& bytes) {
  return inflate(bytes) ? runtime::readAmf3(bytes).value_or(Value()) : Value();
}

Value SoundDecoder::decode(Bytes& bytes) {
  return runtime::SoundData::decode(bytes.content());
}

Value AntDataDecoder::decode(Bytes& bytes) {
  if (!inflate(bytes)) return {};
  auto map = core::make<AntDataMap>();
  FrameReader reader(bytes);
  while (bytes.bytesAvailable() && !bytes.ranShort()) {
    std::string name = bytes.readText();
    AntDataMap::Space space;
    times(bytes, [&] {
      int id = bytes.readShort();
      space.put(id, readAnimation(bytes, reader));
    });
    map->spaces.put(name, std::move(space));
  }
  return bytes.ranShort() ? Value() : Value(map);
}

Value FadDecoder::decode(Bytes& bytes) {
  if (!inflate(bytes)) return {};
  auto map = core::make<FADataMap>();
  FrameReader reader(bytes);
  while (bytes.bytesAvailable() && !bytes.ranShort()) {
    int id = bytes.readShort();
    std::vector<FAFData> frames;
    times(bytes, [&] { reader.read(frames.emplace_back()); });
    int triggle = bytes.readShort();
    map->tweens.put(id, core::make<FAData>(std::move(frames), triggle));
  }
  return bytes.ranShort() ? Value() : Value(map);
}

}  // namespace data
