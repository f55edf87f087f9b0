#pragma once

#include "core/Contracts.h"
#include "data/ImgData.h"
#include "ui/pictures/SmoothBitmap.h"

namespace ui {

/// Shows a picture that knows where it lies. The view's place is the picture's origin, not its
/// upper left corner, so that the pictures of a series line up.
class Img : public SmoothBitmap, public core::IDisplayObject, public core::IDestroy {
 public:
  Img() : SmoothBitmap(false) {}

  const core::Ref<data::ImgData>& imgData() const { return _imgData; }
  virtual void setImgData(const core::Ref<data::ImgData>& imgData);
  void setBitmapData(core::Ref<runtime::BitmapData>) override {}  ///< that is for `setImgData`

  double x() const override { return SmoothBitmap::x() - _offsetX; }
  double y() const override { return SmoothBitmap::y() - _offsetY; }
  void setX(double x) override { SmoothBitmap::setX(x + _offsetX); }
  void setY(double y) override { SmoothBitmap::setY(y + _offsetY); }

  void destroy() override { Img::setImgData(nullptr); }

 private:
  core::Ref<data::ImgData> _imgData;
  int _offsetX = 0, _offsetY = 0;
};

}  // namespace ui
