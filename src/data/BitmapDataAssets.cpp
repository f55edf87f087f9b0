/*
 * Enters a bitmap with the keeper on construction and signs it off on destroy; without a bitmap,
 * as after a first destroy, both do nothing.
 */
#include "data/BitmapDataAssets.h"

#include "data/BitmapDataPreserver.h"

namespace data {

BitmapDataAssets::BitmapDataAssets(Ref<runtime::BitmapData> bitmapData)
    : _bitmapData(std::move(bitmapData)) {
  if (_bitmapData) core::Managers::bmdPreservers().add(_bitmapData);
}

void BitmapDataAssets::destroy() {
  if (_bitmapData) core::Managers::bmdPreservers().remove(_bitmapData);
  _bitmapData = nullptr;
}

}  // namespace data
