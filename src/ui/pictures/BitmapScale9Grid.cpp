/*
 * Cuts the source into nine copied slices once, in the constructor, and afterwards only moves and
 * scales them. Every change of size runs through setSize, which asks span for the place and scale
 * of each slice, separately for the two directions.
 */
#include "ui/pictures/BitmapScale9Grid.h"

#include "core/views/DisplayRemover.h"
#include "runtime/display/BitmapData.h"

namespace ui {

using runtime::BitmapData;
using runtime::make;
using runtime::Picture;
using runtime::Rect;

BitmapScale9Grid::BitmapScale9Grid(const BitmapData& source, int scaleGridTop, int scaleGridBottom,
                                   int scaleGridLeft, int scaleGridRight, int overLapPix)
    : _across{double(scaleGridLeft), double(source.width() - scaleGridRight)},
      _down{double(scaleGridTop), double(source.height() - scaleGridBottom)},
      _overlap(overLapPix) {
  const int columns[] = {0, scaleGridLeft, scaleGridRight, source.width()};
  const int rows[] = {0, scaleGridTop, scaleGridBottom, source.height()};
  for (int column = 0; column < 3; ++column) {
    // Rows run fastest, so setSize gets the column as i / 3 and the row as i % 3: slice 5 is the
    // middle column's bottom one.
    for (int row = 0; row < 3; ++row) {
      int x = columns[column], y = rows[row];
      int width = columns[column + 1] - x, height = rows[row + 1] - y;
      auto pixels = make<BitmapData>(width, height);
      pixels->copyPixels(source, Rect{double(x), double(y), double(width), double(height)}, {});
      addChild(_slices.emplace_back(make<Picture>(pixels)));
    }
  }
  setSize(source.width(), source.height());
}

void BitmapScale9Grid::setSize(double width, double height) {
  // At this least length the corners touch and the middle has nothing left but its overlap.
  _width = std::max(width, _across.first + _across.last);
  _height = std::max(height, _down.first + _down.last);
  for (int i = 0; i < std::ssize(_slices); ++i) {
    Picture& slice = *_slices[i];
    Span x = span(_across, i / 3, slice.bitmapData()->width(), _width);
    Span y = span(_down, i % 3, slice.bitmapData()->height(), _height);
    slice.setMatrix({x.scale, 0, 0, y.scale, x.begin, y.begin});
  }
}

/// How a slice lies on a side of this length.
BitmapScale9Grid::Span BitmapScale9Grid::span(const Side& side, int slice, double sliceLength,
                                              double length) const {
  if (slice == 0) return {0, 1};
  if (slice == 2) return {length - side.last, 1};
  // With a source 100 wide, lines at 10 and 90, an overlap of 2 and a length of 200, the middle is
  // 184 wide. It begins at 8, has a scale of 184 / 80 = 2.3 and ends at 192, two pixels inside the
  // last slice.
  double stretched = length - side.first - side.last + 2 * _overlap;
  return {side.first - _overlap, stretched / sliceLength};
}

void BitmapScale9Grid::destroy() {
  _slices.clear();
  core::DisplayRemover::clearContainer(this);
}

}  // namespace ui
