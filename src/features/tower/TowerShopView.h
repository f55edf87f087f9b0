#pragma once

#include "game/widgets/frames/BaseEquipAlertWin.h"

namespace features::tower {

/// Where the tower's score buys goods.
class TowerShopView : public BaseEquipAlertWin, public ICareData {
 public:
  TowerShopView();
  void updateData(const Topics& typeStack) override;

 private:
  void showScore();
  void showOffers();
};

}  // namespace features::tower
