/*
 * Swaps the picture while the view's origin stays in place.
 */
#include "ui/pictures/Img.h"

namespace ui {

void Img::setImgData(const core::Ref<data::ImgData>& imgData) {
  if (_imgData == imgData) return;
  _imgData = imgData;
  if (_imgData && _imgData->bitmapData()) {
    // These getters subtract the old offsets, so they must be read before the offsets change.
    double x = this->x(), y = this->y();
    _offsetX = _imgData->offsetX;
    _offsetY = _imgData->offsetY;
    setPosition(x, y);
  }
  SmoothBitmap::setBitmapData(_imgData ? _imgData->bitmapData() : nullptr);
}

}  // namespace ui
