#pragma once

#include "fight/replay/FightConst.h"
#include "game/Words.h"

namespace fight {

/// Where the troops stand: slots 1 to 3 are the front row, 4 to 6 the row behind.
struct FightLayoutUtil {
  /// Screens up to this height for their width are filled by a fight.
  static constexpr double MAX_HW_RATIO = 1.775;

  /// During a replay, gives the view port the screen's height and centres the close-ups.
  static void checkLayout();
  /// Undoes that, if anything was done.
  static void revertLayout();

  static Point getChllgPoint(int slot);
  static Point getDfenPoint(int slot);
  static Point getChllgCenter();
  static Point getDfenCenter();
  /// The middle of a troop of `TroopType`.
  static Point centerOf(int troop) {
    return troop == TroopType::CHLLG ? getChllgCenter() : getDfenCenter();
  }
};

}  // namespace fight
