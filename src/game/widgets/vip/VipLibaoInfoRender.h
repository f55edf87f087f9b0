#pragma once

#include "game/state/goods/rewards/RewardData.h"
#include "game/widgets/lists/ListRow.h"

namespace game {

/// Goods of a pack, with their description, for `listIn`. It is 500 × 137, with its gap.
class VipLibaoInfoRender : public ListRow<RewardVO> {
 public:
  VipLibaoInfoRender() : ListRow("vip.viplibaoInfoItem") {}

 private:
  void show(const RewardVO& goods) override;
};

}  // namespace game
