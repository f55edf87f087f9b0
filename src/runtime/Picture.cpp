/*
 * Shows one bitmap at its own pixel size, or nothing without one. A new bitmap is reported as a
 * changed area, smoothing just as a changed look, since the bounds stay.
 */
#include "runtime/Picture.h"

#include "runtime/Painter.h"

namespace runtime {

void Picture::setBitmapData(Ref<BitmapData> bitmapData) {
  if (_bitmapData == bitmapData) return;
  _bitmapData = std::move(bitmapData);
  areaChanged();
}

void Picture::setSmoothing(bool smoothing) {
  if (_smoothing == smoothing) return;
  _smoothing = smoothing;
  lookChanged();
}

Rect Picture::contentBounds() const {
  if (!_bitmapData) return {};
  return {0, 0, double(_bitmapData->width()), double(_bitmapData->height())};
}

void Picture::paint(Painter& painter) const {
  if (_bitmapData) painter.picture(*_bitmapData, _smoothing);
}

}  // namespace runtime
