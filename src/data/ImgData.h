#pragma once

#include <vector>

#include "data/BitmapDataAssets.h"

namespace data {

/// A picture with the place of its upper left corner, so that all pictures of a series line up.
class ImgData : public BitmapDataAssets {
 public:
  explicit ImgData(Ref<runtime::BitmapData> bitmapData, int offsetX = 0, int offsetY = 0)
      : BitmapDataAssets(std::move(bitmapData)), offsetX(offsetX), offsetY(offsetY) {}

  const int offsetX, offsetY;
};

/// A picture of a material; one without a bitmap shows nothing.
using AntMaterialData = ImgData;

/// What an .am file holds: the pictures that a layer of an animation shows one after the other. One
/// that stays for several frames is there as often.
class AntMaterialDataSet final : public runtime::Counted, public core::IDestroy {
 public:
  explicit AntMaterialDataSet(std::vector<Ref<AntMaterialData>> materials)
      : _materials(std::move(materials)) {}

  const std::vector<Ref<AntMaterialData>>& materials() const { return _materials; }
  void destroy() override {
    for (const Ref<AntMaterialData>& material : std::exchange(_materials, {})) material->destroy();
  }

 private:
  std::vector<Ref<AntMaterialData>> _materials;
};

}  // namespace data
