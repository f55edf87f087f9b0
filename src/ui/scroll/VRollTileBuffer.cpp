/*
 * Places tiles row by row, working out each position from that tile's own slot, so rows and
 * columns line up only when the slots are equal.
 */
#include "ui/scroll/VRollTileBuffer.h"

namespace ui {

double VRollTileBuffer::side(int index, std::string_view name) const {
  if (_customItemSpace) return _customItemSpace(renderer(index), element(index), name);
  return name == "width" ? item(index).width() : item(index).height();
}

void VRollTileBuffer::layout() {
  for (int i = 0; i < count(); ++i) {
    double width = side(i, "width"), height = side(i, "height");
    // With 3 in a row, tile 7 goes to row 2, column 1, both counted from 0.
    int row = i / _tile;
    double y = row * (_colGap + height);
    item(i).setPosition(i % _tile * (_rowGap + width), y);
    setCanvasSize(y + height);
  }
}

}  // namespace ui
