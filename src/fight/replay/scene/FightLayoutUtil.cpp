/*
 * Works out where fighters stand from the root's size and their slot, and fits the view port to
 * the screen during a fight. Both sides share one offset, which is added to y for the challengers
 * and subtracted for the defenders, so the two troops mirror each other. Points depend on the
 * root's height at the time of the call.
 */
#include "fight/replay/scene/FightLayoutUtil.h"

#include "core/SystemMgr.h"
#include "fight/replay/FightGlobals.h"
#include "fight/replay/FightMgr.h"
#include "fight/replay/closeups/AllDmgCloseup.h"
#include "fight/replay/closeups/AngerCloseup.h"
#include "fight/replay/closeups/StartCloseup.h"

namespace fight {

namespace {

// Set when checkLayout has changed the view port, so that revertLayout undoes it once and
// otherwise does nothing.
bool layoutChange = false;

double middleX() {
  return toInt32(Mobile::rootWidth()) >> 1;
}

/// From the middle of the front row; y counts away from the enemy.
Point slotOffset(int slot) {
  // With three columns, slot 4 is in row 2, whose middle slot is 3 * 2 - 1 = 5; its offset is one
  // TROOP_X to the left and one TROOP_Y back.
  const double row = std::ceil(static_cast<double>(slot) / FightConst::TROOP_COL_MAX);
  const double middleSlot = FightConst::TROOP_COL_MAX * row - 1;
  return {(slot - middleSlot) * FightConst::TROOP_X, (row - 1) * FightConst::TROOP_Y};
}

}  // namespace

void FightLayoutUtil::checkLayout() {
  if (!FightMgr::instance().fighting()) return;
  const double ratio = Mobile::deviceHeight() / Mobile::deviceWidth();
  // Only a screen that is taller in shape than the present root, yet within MAX_HW_RATIO, gets a
  // new view port.
  if (ratio <= MAX_HW_RATIO && ratio > Mobile::rootHeight() / Mobile::rootWidth()) {
    layoutChange = true;
    Managers::systems().setViewPort(NAN, NAN, Mobile::deviceHeight() / Mobile::rootScale());
  }
  // Done after the view port is set, because the centre is taken from the root's height, and done
  // even if nothing was changed.
  for (Node* closeup :
       std::array<Node*, 3>{FightStartCUVar.get(), FightAngerCUVar.get(), FightAllDmgCUVar.get()}) {
    closeup->setPosition(middleX(), toInt32(Mobile::rootHeight()) >> 1);
  }
}

void FightLayoutUtil::revertLayout() {
  if (std::exchange(layoutChange, false)) Managers::systems().revertViewPort();
}

Point FightLayoutUtil::getChllgPoint(int slot) {
  const Point offset = slotOffset(slot);
  return {middleX() + offset.x, Mobile::rootHeight() - FightConst::TROOP_BTM_MAG + offset.y};
}

Point FightLayoutUtil::getDfenPoint(int slot) {
  const Point offset = slotOffset(slot);
  return {middleX() + offset.x, FightConst::TROOP_TOP_MAG - offset.y};
}

Point FightLayoutUtil::getChllgCenter() {
  // Half a row behind the front row, which is midway between the two rows.
  return {middleX(), Mobile::rootHeight() - FightConst::TROOP_BTM_MAG + FightConst::TROOP_Y * 0.5};
}

Point FightLayoutUtil::getDfenCenter() {
  return {middleX(), FightConst::TROOP_TOP_MAG - FightConst::TROOP_Y * 0.5};
}

}  // namespace fight
