#pragma once

#include "game/widgets/frames/BaseEquipAlertWin.h"
#include "records/Journey.h"

namespace features::tower {

/// How a team stands; a touch on one of its cards tells more of that hero.
class TowerFormationWin : public BaseEquipAlertWin {
 public:
  explicit TowerFormationWin(const Ref<TowerTarget>& team);
};

}  // namespace features::tower
