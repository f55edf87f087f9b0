#pragma once

#include "game/widgets/frames/BaseEquipAlertWin.h"

namespace features::escort {

/// The board of the escort, with the place of the player above it.
class EscortRankWin : public BaseEquipAlertWin, public ICareData {
 public:
  EscortRankWin();
  void updateData(const Topics& typeStack) override;
};

}  // namespace features::escort
