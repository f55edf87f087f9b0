/*
 * Settles which of several nested scrollers follows the finger: a list can be held still from
 * outside, and a vertical roller holds the pages around it while it moves.
 */
#include "features/lineup/scene/PropertySingleList.h"

namespace features::lineup {

void PropertySingleList::setMoveAbled(bool abled) {
  // Asked before the switch below, which ends the drag and with it the answer.
  const bool endsDrag = !abled && isTriggleRoll();
  setRollTriggleAble(abled);
  if (endsDrag) accessItem(currentIndex());
}

void PropertySingleList::turnTo(int page, bool tween) {
  if (page != currentIndex()) accessItem(page, tween);
}

RefineExpandRoller::RefineExpandRoller() {
  constexpr int ClearlyVertical = 60;
  setRollThreshold(ClearlyVertical);
}

void RefineExpandRoller::onEnterFrame() {
  VMoveScroller::onEnterFrame();
  const bool isRolling = isTriggleRoll() || isTween();
  // The pages are told only when rolling starts or stops. Telling them each frame would keep
  // overwriting what BattleView::select has set.
  if (std::exchange(_holdsPages, isRolling) == isRolling) return;
  if (const Ref<PropertySingleList> pages = _pages.lock()) pages->setMoveAbled(!isRolling);
}

}  // namespace features::lineup
