#pragma once

#include "ui/pictures/SimpleImg.h"

namespace ui {

/// A picture file in the middle of a box, as large as fits with its proportions kept.
class FittedImg : public SimpleImg {
 public:
  FittedImg(double width, double height);

  // Those of the box, with or without a picture
  double width() const override { return _width * scaleX(); }
  double height() const override { return _height * scaleY(); }

 protected:
  void updateData(const core::Ref<data::ImgData>& imgData) override;

 private:
  const double _width, _height;
};

}  // namespace ui
