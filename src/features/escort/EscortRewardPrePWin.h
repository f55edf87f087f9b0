#pragma once

#include "game/widgets/frames/BaseEquipAlertWin.h"

namespace features::escort {

/// What the places of the board are given.
class EscortRewardPrePWin : public BaseEquipAlertWin {
 public:
  EscortRewardPrePWin();
};

}  // namespace features::escort
