#pragma once

#include "game/widgets/frames/BaseEquipAlertWin.h"

namespace game {

/// Tells what an item is, and how many the stack holds at the moment of opening.
class ItemInfoPage : public BaseEquipAlertWin {
 public:
  /// `baseId` counts when no stack of that id is owned.
  explicit ItemInfoPage(double id, int baseId = 0);
};

}  // namespace game
