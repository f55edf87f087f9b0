/*
 * Links a node and its bitmap both ways, the node holding the bitmap and the bitmap listing the
 * pictures that show it; show() makes and undoes the link, for construction, change and
 * destruction alike.
 */
#include "runtime/display/Picture.h"

#include "runtime/display/Painter.h"

namespace runtime {

Picture::Picture(Ref<BitmapData> bitmapData, bool smoothing) : _smoothing(smoothing) {
  show(std::move(bitmapData));
}

Picture::~Picture() {
  show(nullptr);
}

void Picture::setBitmapData(Ref<BitmapData> bitmapData) {
  if (_bitmapData != bitmapData) show(std::move(bitmapData));
}

void Picture::show(Ref<BitmapData> bitmapData) {
  if (_bitmapData) {
    std::vector<Picture*>& others = _bitmapData->_pictures;  // the last one takes its place
    // If this picture is itself the last, both assignments change nothing and the pop removes it.
    others[_place] = others.back();
    others[_place]->_place = _place;
    others.pop_back();
  }
  _bitmapData = std::move(bitmapData);
  if (_bitmapData) {
    _place = _bitmapData->_pictures.size();
    _bitmapData->_pictures.push_back(this);
  }
  areaChanged();
}

Rect Picture::contentBounds() const {
  return _bitmapData ? _bitmapData->bounds() : Rect{};
}

void Picture::paint(Painter& painter) const {
  if (_bitmapData) painter.picture(*_bitmapData);
}

}  // namespace runtime
