#pragma once

#include <vector>

#include "core/Contracts.h"
#include "runtime/display/Container.h"
#include "runtime/display/Picture.h"

namespace ui {

/// A panel of any size made from one small picture, which four lines cut into nine slices: the
/// corners keep their size, the rest stretches.
class BitmapScale9Grid : public runtime::Container, public core::IDestroy {
 public:
  /// The lines lie within the source, whose pixels are copied. Stretched slices reach `overLapPix`
  /// pixels into their neighbours, which hides the seams. The panel begins as large as the source.
  BitmapScale9Grid(const runtime::BitmapData& source, int scaleGridTop, int scaleGridBottom,
                   int scaleGridLeft, int scaleGridRight, int overLapPix = 0);

  // No side gets shorter than its two corners
  void setWidth(double width) override { setSize(width, _height); }
  void setHeight(double height) override { setSize(_width, height); }
  void setSize(double width, double height);

  void destroy() override;

 private:
  /// One direction: the sizes of the first and the last slice, which keep them.
  struct Side {
    double first, last;
  };
  struct Span {
    double begin, scale;
  };
  Span span(const Side& side, int slice, double sliceLength, double length) const;

  const Side _across, _down;
  const double _overlap;
  double _width = 0, _height = 0;
  std::vector<runtime::Ref<runtime::Picture>> _slices;  // by columns
};

}  // namespace ui
