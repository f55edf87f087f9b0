#pragma once

#include "game/widgets/goods/Cells.h"
#include "game/widgets/lists/ListRow.h"

namespace features::campaign {

/// Goods that a stage may drop, with their name.
class LevelItemListBox : public ListRow<RewardVO> {
 public:
  LevelItemListBox() : ListRow("Level.GoodsCell") {}

 private:
  void build() override { cellIn<ItemBox>(skin(), "cell")->clickToOpenView(); }
  void show(const RewardVO& goods) override { cellIn<ItemBox>(skin(), "cell")->setRewardVO(goods); }
};

using LevelItemRollTileBox = LevelItemListBox;

}  // namespace features::campaign
