/*
 * Arranges the renders of a data list in rows, placing each by the one before it.
 */
#include "game/widgets/lists/GridDataList.h"

namespace game {

GridDataList::GridDataList(const ClassInfo& render, int row, int vgap, int hgap)
    : DataList(render, 0, Direction::HORIZONTAL), _vGap(vgap), _hGap(hgap) {
  // The base divides by this to count rows, so it must not be 0.
  _row = std::max(row, 1);
}

void GridDataList::layout(int index) {
  const Ref<RenderBase> first = renderAt(index);
  if (!first) return;
  // The first render's size serves for all that follow, as cells are equal.
  const double across = getRenderWidth(*first) + _hGap, down = getRenderHeight(*first) + _vGap;
  for (int i = index; i < count(); ++i) {
    Point at{startX, startY};
    if (const Ref<RenderBase> before = renderAt(i - 1)) {
      at = i % _row == 0 ? Point{startX, before->y() + down}
                         : Point{before->x() + across, before->y()};
    }
    renderAt(i)->setPosition(std::trunc(at.x), std::trunc(at.y));
  }
}

void GridDataList::updateAfterAdd(int index, int start, int end) {
  if (_endIndex >= totalRow() || _endIndex < end - start) _endIndex = totalRow();
  if (index < _startIndex * _row || index > _endIndex * _row) return;
  // An insertion pushes the last cell of a full row into the next, so one may now show behind the
  // window.
  renderIndexShow(_endIndex + 1, false);
  showRender(index, true);
}

}  // namespace game
