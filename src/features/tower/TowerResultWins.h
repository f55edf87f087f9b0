#pragma once

#include "game/widgets/frames/BaseEquipAlertWin.h"

namespace features::tower {

/// A layer is cleared, and the model counts it already.
class TowerWinWin : public BaseEquipAlertWin {
 public:
  explicit TowerWinWin(int starsGained);

 private:
  void goOn();
};

class TowerLoseWin : public BaseEquipAlertWin {
 public:
  TowerLoseWin();

 private:
  void goBack();
};

}  // namespace features::tower
