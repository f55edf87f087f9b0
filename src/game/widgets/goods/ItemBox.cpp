/*
 * Extends the cell's set-up so that it also finds its name text, and in the derived cell its count
 * text.
 */
#include "game/widgets/goods/ItemBox.h"

#include "game/state/goods/rewards/RewardsUtil.h"

namespace game {

void ItemBox::initBackground() {
  Grid::initBackground();
  initText();
}

void ItemBox::initText() {
  _nameText = Skin(*this, "Equip.ItemName").text("nameTF");
}

void ItemBox::setRewardVO(const RewardVO& rewardVO) {
  const Ref<RewardData> goods = RewardsUtil::handlerRewardVo(rewardVO);
  // Goods that resolve to nothing get an empty name, so that a reused cell drops its old one.
  setItemName(goods ? goods->name : "");
  setImgSource(rewardVO.type, rewardVO.id);
}

void RewardItemBox::initText() {
  ItemBox::initText();
  _countText = countText(_position);
}

}  // namespace game
