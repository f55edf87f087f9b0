#pragma once

#include "data/decoders/BaseAsynDecoder.h"

/// The decoders that take their time, for `BaseAsynDecoder`.
namespace data {

/// PNG and JPEG files, as `runtime::BitmapData`. A symbol library joins the symbols of the
/// resources and gives the library that has them all.
struct PictureDecoder {
  static BaseAsynDecoder::Finish read(const std::string& content);
};

/// An `ImgData`.
struct ImgDecoder {
  static BaseAsynDecoder::Finish read(const std::string& content);
};

/// An `AntMaterialDataSet`.
struct AntMaterialDecoder {
  static BaseAsynDecoder::Finish read(const std::string& content);
};

}  // namespace data
