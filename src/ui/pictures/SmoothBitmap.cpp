/*
 * Chooses the smoothing of a picture from the scales it is drawn with. Both setters end in
 * `decide`, which calls the base class directly because the override of `setSmoothing` here
 * ignores its argument.
 */
#include "ui/pictures/SmoothBitmap.h"

#include "core/Mobile.h"

namespace ui {
namespace {

bool hasScale(const runtime::Node& node) {
  return node.scaleX() != 1 || node.scaleY() != 1;
}

}  // namespace

void SmoothBitmap::setSmoothEnable(bool smoothEnable) {
  _smoothEnable = smoothEnable;
  decide();
}

void SmoothBitmap::setBitmapData(runtime::Ref<runtime::BitmapData> bitmapData) {
  Picture::setBitmapData(std::move(bitmapData));
  decide();
}

void SmoothBitmap::decide() {
  if (_smoothEnable && bitmapData()) Picture::setSmoothing(isScaled());
}

bool SmoothBitmap::isScaled() const {
  if (core::Mobile::rootScale() != 1 || hasScale(*this)) return true;
  if (!_smoothCheckParent) return false;
  // Stops at the nearest scaled ancestor. Scales are not multiplied, so 2 inside 0.5 still counts
  // as scaled.
  const runtime::Node* ancestor = parent();
  while (ancestor && !hasScale(*ancestor)) ancestor = ancestor->parent();
  return ancestor != nullptr;
}

}  // namespace ui
