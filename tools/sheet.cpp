// Draws packed pictures side by side into a picture file, for looking at one's work.

#include <iostream>
#include <set>

#include "Files.h"
#include "data/ImgData.h"
#include "data/decoders/GroupDecoder.h"
#include "runtime/devices/Loop.h"
#include "runtime/display/Container.h"
#include "runtime/display/Picture.h"

using namespace runtime;

namespace {

constexpr double Width = 1600, Gap = 8;

/// The pictures of an .img or .am file.
std::vector<Ref<BitmapData>> picturesOf(const std::filesystem::path& file) {
  auto decoder = make<data::GroupDecoder>();
  std::vector<Ref<BitmapData>> pictures;
  // Set by the callback, which may come only in a later turn of the loop. The function has to wait
  // for it, as the callback holds references to these locals.
  bool done = false;
  auto bytes = make<Bytes>(readFile(file));
  // A value of neither type still ends the wait and leaves the list empty.
  decoder->asynDecode(file.extension(), file, bytes, [&](const std::string&, const Value& value) {
    done = true;
    if (auto image = value.as<data::ImgData>()) pictures.push_back(image->bitmapData());
    if (auto material = value.as<data::AntMaterialDataSet>()) {
      for (const auto& frame : material->materials()) pictures.push_back(frame->bitmapData());
    }
  });
  while (!done) Loop::instance().turn();
  return pictures;
}

}  // namespace

int main(int argc, char** argv) {
  if (argc < 3) {
    std::cerr << "sheet FOLDER OUT.png [SCALE]   shows every .img and .am file below a folder\n";
    return 2;
  }
  double scale = argc > 3 ? std::stod(argv[3]) : 1;
  // Sorted by path, so the sheet looks the same whatever order the folder is read in.
  std::set<std::filesystem::path> files;
  for (const auto& entry : std::filesystem::recursive_directory_iterator(argv[1])) {
    std::string type = entry.path().extension();
    if (type == ".img" || type == ".am") files.insert(entry.path());
  }
  auto all = make<Container>();
  double x = 0, y = 0, high = 0;
  for (const std::filesystem::path& file : files) {
    for (const Ref<BitmapData>& bitmap : picturesOf(file)) {
      auto picture = make<Picture>(bitmap);
      picture->setScaleX(scale);
      picture->setScaleY(scale);
      // A picture that ends exactly at 1600 still fits. Otherwise the next row starts below the
      // highest picture of this one: after one of 120 pixels at y = 0, at 128; exchange also
      // resets the height for the new row.
      if (x + picture->width() > Width) {
        x = 0;
        y += std::exchange(high, 0) + Gap;
      }
      picture->setX(x);
      picture->setY(y);
      all->addChild(picture);
      x += picture->width() + Gap;
      high = std::max(high, picture->height());
    }
  }
  savePicture(*all, argv[2]);
}
