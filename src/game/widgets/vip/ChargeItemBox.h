#pragma once

#include "game/state/goods/rewards/RewardData.h"
#include "game/widgets/lists/ListRow.h"

namespace game {

/// Goods of a pack, with name and count, for `hListIn`. What is worth gold has a finer rim.
class ChargeItemBox : public ListRow<RewardVO> {
 public:
  ChargeItemBox() : ListRow("common.vip.packCell") {}

 private:
  void show(const RewardVO& goods) override;
};

}  // namespace game
