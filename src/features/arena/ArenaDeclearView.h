#pragma once

#include "game/widgets/frames/BaseEquipAlertWin.h"

namespace features::arena {

/// The arena's rules, and what the player's rank and the first ones earn.
class ArenaDeclearView : public BaseEquipAlertWin {
 public:
  ArenaDeclearView();
};

}  // namespace features::arena
