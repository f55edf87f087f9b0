/*
 * Lays an optional background beneath the rows in the list's buffer, so that both scroll together,
 * and holds the scroll position within the list's ends when pulling past them is off.
 */
#include "game/widgets/lists/VRollBgList.h"

namespace game {

VRollBgList::VRollBgList(const ClassInfo& itemRenderer, int itemGap, int buffsize, Ref<Node> bg)
    : VList(itemRenderer, itemGap, buffsize), _bg(std::move(bg)) {
  if (_bg) buffer().addChildAt(_bg, 0);
}

void VRollBgList::effectivePos(double position) {
  VList::effectivePos(boundaryMoveAble ? position : std::clamp(position, lowest(), highest()));
}

void VRollBgList::destroy() {
  VList::destroy();
  DisplayRemover::removeFromParent(std::exchange(_bg, nullptr));
}

}  // namespace game
