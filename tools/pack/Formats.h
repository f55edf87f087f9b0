#pragma once

#include <map>
#include <string>
#include <vector>

#include "data/AntData.h"
#include "data/FAData.h"
#include "runtime/display/BitmapData.h"

/// Writes the files that the client's decoders (src/data/decoders) read.

/// A picture with the place of its upper left corner.
struct Image {
  runtime::Ref<runtime::BitmapData> bitmap;
  int x = 0, y = 0;
};
std::string writeImg(const Image& image);

/// The pictures of a material, all in one image. Neighbours that are the same object are kept once,
/// and one without a bitmap shows nothing.
std::string writeAm(const std::vector<Image>& frames);

std::string writeAd(const data::AntDataMap& animations);
std::string writeFad(const data::FADataMap& tweens);
