#pragma once

#include "game/state/goods/rewards/RewardData.h"
#include "game/widgets/lists/ListRow.h"

namespace fight {

/// A tile of goods that a fight or a sweep has brought, with the gain as its count.
class LevelRewardItemBox : public ListRow<Ref<RewardData>> {
 public:
  LevelRewardItemBox() : ListRow("Level.RewardTile") {}

 private:
  void show(const Ref<RewardData>& goods) override;
};

}  // namespace fight
