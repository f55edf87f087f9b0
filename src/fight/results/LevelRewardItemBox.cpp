/*
 * Fills a reward tile with the picture, name and gained amount of its goods, and makes a click
 * open their view.
 */
#include "fight/results/LevelRewardItemBox.h"

#include "game/widgets/goods/Cells.h"
#include "game/widgets/goods/ItemBox.h"

namespace fight {

void LevelRewardItemBox::show(const Ref<RewardData>& goods) {
  const auto cell = cellIn<RewardItemBox>(skin(), "cell", Align::RIGHT_BOTTOM);
  cell->setImgSource(goods->type, goods->baseID);
  cell->setItemName(goods->name);
  cell->setNum(toInt32(goods->changeNum));
  cell->clickToOpenView();
}

}  // namespace fight
