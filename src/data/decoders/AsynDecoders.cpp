/*
 * Decodes pictures, .img files and .am files in two steps: read parses the bytes and returns a
 * Finish, which later builds the value. An empty Finish stands for damaged bytes. The .img and .am
 * files are inflated first. For .am files AntMaterialItnDecoder then walks the frames, collecting
 * the pictures in materials and an index into them for each frame in frames, and
 * AntMaterialDecoder turns these two lists into the final set.
 */
#include "data/decoders/AsynDecoders.h"

#include "data/ImgData.h"
#include "data/ResourceMgr.h"
#include "data/decoders/Inflate.h"
#include "data/decoders/McFrameType.h"

namespace data {
namespace {

using runtime::BitmapData;
using runtime::Bytes;

Ref<BitmapData> decodeImage(std::string_view file) {
  return BitmapData::decode({reinterpret_cast<const std::uint8_t*>(file.data()), file.size()});
}

/// Reads an image behind its length.
Ref<BitmapData> readImage(Bytes& bytes) {
  return decodeImage(bytes.readBytes(bytes.readUnsignedInt()));
}

/// Reads the pictures of a material: each an image of its own, or all cut out of one.
class AntMaterialItnDecoder {
 public:
  struct Material {
    Ref<BitmapData> bitmap;
    int offsetX = 0, offsetY = 0;
  };

  explicit AntMaterialItnDecoder(Bytes& bytes) : _bytes(bytes) {}

  /// False when the file is damaged.
  bool read() {
    bool packed = _bytes.readByte();
    if (packed) _atlas = readImage(_bytes);
    if (packed && !_atlas) return false;
    while (_bytes.bytesAvailable()) {
      if (!readFrame(_bytes.readByte())) return false;
    }
    return true;
  }

  std::vector<Material> materials;
  std::vector<std::size_t> frames;  ///< which material each frame shows

 private:
  /// Unknown types stand alone and mean nothing.
  bool readFrame(int type) {
    if (type < McFrameType::EMPTY || type > McFrameType::COPY) return true;
    // KEY and EMPTY add a material; any other accepted type repeats the last one, or gets a blank
    // one when there is none yet. KEY, COPY, EMPTY, COPY gives two materials and the frames 0, 0,
    // 1, 1.
    if (type == McFrameType::KEY) {
      if (!readKey()) return false;
    } else if (type == McFrameType::EMPTY || materials.empty()) {
      materials.emplace_back();
    }
    frames.push_back(materials.size() - 1);
    // 65536 frames pass and one more fails the file. A repeated frame costs one byte and no
    // pixels, so the pixel limit does not bound it.
    constexpr std::size_t MostFrames = 1 << 16;
    return frames.size() <= MostFrames;
  }

  bool readKey() {
    Material& key = materials.emplace_back();
    key.offsetX = _bytes.readShort();
    key.offsetY = _bytes.readShort();
    if (_atlas) return cutOut(key);
    key.bitmap = readImage(_bytes);
    return key.bitmap && fits(double(key.bitmap->width()) * key.bitmap->height());
  }

  /// What lies outside the atlas is transparent; an empty rectangle is no picture.
  bool cutOut(Material& key) {
    runtime::Rect area;
    for (double* side : {&area.x, &area.y, &area.width, &area.height}) *side = _bytes.readShort();
    if (_bytes.ranShort()) return false;
    // The material keeps its offsets and a null bitmap, and its frame still counts.
    if (area.empty()) return true;
    // Checked before the bitmap is made, so an oversized rectangle allocates nothing.
    if (!fits(area.size())) return false;
    key.bitmap = core::make<BitmapData>(int(area.width), int(area.height));
    key.bitmap->copyPixels(*_atlas, area, {});
    return true;
  }

  /// A few bytes can ask for any number of pixels.
  bool fits(double pixels) {
    // The sum runs over the pictures of all materials in the file: one of 8192 by 8192 uses up the
    // 67108864 exactly, and any further pixel fails.
    constexpr double Most = 1 << 26;
    return (_pixels += pixels) <= Most;
  }

  Bytes& _bytes;
  Ref<BitmapData> _atlas;
  double _pixels = 0;
};

}  // namespace

BaseAsynDecoder::Finish PictureDecoder::read(const std::string& content) {
  if (Ref<BitmapData> bitmap = decodeImage(content)) return [bitmap] { return Value(bitmap); };
  // Joining a library changes symbols that others use, so it waits for the Finish, which yields
  // none when the content is no library either.
  return [content] {
    runtime::SymbolLibrary& library = core::Managers::resources().symbolDomain();
    return library.loadPacked(content) ? Value(&library) : Value();
  };
}

BaseAsynDecoder::Finish ImgDecoder::read(const std::string& content) {
  Bytes bytes(content);
  if (!inflate(bytes)) return {};
  Ref<BitmapData> bitmap = readImage(bytes);
  if (!bitmap) return {};
  int offsetX = bytes.readShort();  // files without offsets end here
  int offsetY = bytes.readShort();
  return [=] { return Value(core::make<ImgData>(bitmap, offsetX, offsetY)); };
}

BaseAsynDecoder::Finish AntMaterialDecoder::read(const std::string& content) {
  Bytes bytes(content);
  if (!inflate(bytes)) return {};
  AntMaterialItnDecoder reader(bytes);
  if (!reader.read()) return {};
  return [materials = std::move(reader.materials), frames = std::move(reader.frames)] {
    std::vector<Ref<AntMaterialData>> made, shown;
    for (const AntMaterialItnDecoder::Material& each : materials) {
      made.push_back(core::make<AntMaterialData>(each.bitmap, each.offsetX, each.offsetY));
    }
    // Frames with the same index share one AntMaterialData.
    for (std::size_t index : frames) shown.push_back(made[index]);
    return Value(core::make<AntMaterialDataSet>(std::move(shown)));
  };
}

}  // namespace data
