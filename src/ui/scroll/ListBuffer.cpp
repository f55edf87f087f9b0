/*
 * Lays renderers end to end along the axis, each slot sized by its renderer or by the custom
 * function.
 */
#include "ui/scroll/ListBuffer.h"

namespace ui {

double ListBuffer::itemSpace(int index) const {
  if (!_customItemSpace) return axis().size(item(index));
  return _customItemSpace(renderer(index), element(index));
}

void ListBuffer::layout() {
  double end = 0;
  for (int i = 0; i < count(); ++i) {
    axis().setBegin(item(i), end);
    end += itemSpace(i) + _itemGap;
  }
  // No gap follows the last slot: sizes 20 and 30 with a gap of 5 give 55.
  setCanvasSize(end - _itemGap);
}

}  // namespace ui
