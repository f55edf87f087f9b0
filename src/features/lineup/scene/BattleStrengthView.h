#pragma once

#include "game/state/Pages.h"
#include "game/widgets/frames/BaseEquipAlertWin.h"

namespace features::lineup {

/// The pieces that strengthening all of a hero's has raised, before and after.
class BattleStrengthView : public BaseEquipAlertWin {
 public:
  explicit BattleStrengthView(const pages::StrengthenedPieces& pieces);
};

}  // namespace features::lineup
