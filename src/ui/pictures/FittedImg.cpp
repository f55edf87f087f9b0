/*
 * Scales each new picture by the smaller of the two ratios of box to picture and centres it.
 */
#include "ui/pictures/FittedImg.h"

namespace ui {

FittedImg::FittedImg(double width, double height) : _width(width), _height(height) {
  setSmoothing(true);
}

void FittedImg::updateData(const core::Ref<data::ImgData>& imgData) {
  SimpleImg::updateData(imgData);
  const runtime::Rect own = img().bounds();
  if (own.width <= 0 || own.height <= 0) return;
  const double scale = std::min(_width / own.width, _height / own.height);
  // A 200 by 50 picture in a 100 by 100 box gets scale 0.5 and lies 37.5 down; subtracting own.x
  // and own.y cancels an origin outside its corner.
  img().setMatrix({scale, 0, 0, scale, (_width - own.width * scale) / 2 - own.x * scale,
                   (_height - own.height * scale) / 2 - own.y * scale});
  setSmoothing(smoothing());  // it decides by the new scale
}

}  // namespace ui
