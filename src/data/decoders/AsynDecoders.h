#pragma once

#include "data/decoders/AsynDecoder.h"

/// The decoders that take their time, for `AsynDecoder`.
namespace data {

/// PNG and JPEG files, as `runtime::BitmapData`. A symbol library joins the symbols of the
/// resources and gives the library that has them all.
struct PictureDecoder {
  static AsynDecoder::Finish read(const std::string& content);
};

/// An `ImgData`.
struct ImgDecoder {
  static AsynDecoder::Finish read(const std::string& content);
};

/// An `AntMaterialDataSet`.
struct AntMaterialDecoder {
  static AsynDecoder::Finish read(const std::string& content);
};

}  // namespace data
