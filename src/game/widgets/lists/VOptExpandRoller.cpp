/*
 * Passes changes of the rows on to the canvas, then updates the scroller. rowsMoved calls
 * contentUpdate before checkItems, so that the rows are checked against the window after the
 * update.
 */
#include "game/widgets/lists/VOptExpandRoller.h"

namespace game {

void VOptExpandRoller::setDataProvider(const Ref<List>& rows) {
  _rows->setDataProvider(rows);
  rowsMoved();
}

// The values are a copy, so the items of dataProvider may be passed although they grow meanwhile.
VOptExpandRoller::Values VOptExpandRoller::expandData(Values values) {
  const Ref<VOptExpandRoller> kept = this;
  _rows->expandData(values, rollPort());
  if (!values.empty()) contentUpdate();
  return values;
}

VOptExpandRoller::Values VOptExpandRoller::removeData(Values values) {
  values = _rows->removeData(values);
  if (!values.empty()) rowsMoved();
  return values;
}

void VOptExpandRoller::rowsMoved() {
  const Ref<VOptExpandRoller> kept = this;
  contentUpdate();
  _rows->checkItems(rollPort());
}

void VOptExpandRoller::destroy() {
  VOptRoller::destroy();
  _rows->destroy();
}

}  // namespace game
