#pragma once

#include "game/state/goods/GoodsConfigs.h"
#include "game/widgets/frames/BaseEquipAlertWin.h"

namespace features::plunder {

/// Sells a peace shield, for its item or for gold.
class AvoidWin : public BaseEquipAlertWin {
 public:
  AvoidWin();

 private:
  void describeShield();
  void offer(int way, int itemType, int baseId, const Callback<>& taken);
  int itemsOwned() const;
  void useItem();
  void buyWith(int cmd);

  Ref<ItemConfig> _item;
};

}  // namespace features::plunder
