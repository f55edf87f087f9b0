/*
 * Spreads a bundle of used-up goods over the player, item, equipment, hero and treasure models,
 * one list to a call.
 */
#include "game/state/goods/rewards/ChangeVOUtil.h"

#include "game/state/goods/equipment/EquipModel.h"
#include "game/state/goods/heroes/HeroModel.h"
#include "game/state/goods/items/ItemModel.h"
#include "game/state/goods/treasures/TreasureModel.h"
#include "game/state/player/UserModel.h"

namespace game {

void ChangeVOUtil::updateRewardsVoToModels(const Ref<ChangeVO>& vo) {
  if (!vo) return;
  storeTotals(vo->attrVOList);
  ItemModel::instance()->updateGoodsChange(vo->userItemList);
  EquipModel::getInstance()->deleteEquip(vo->userEquipList);
  EquipModel::getInstance()->updateGoodsChange(vo->equipChipList);
  HeroModel::instance()->removeHero(vo->heroList);
  HeroModel::instance()->removeHeroChip(vo->heroChipList);
  TreasureModel::getInstance()->deleteTreasure(vo->treasureList);
  TreasureModel::getInstance()->updateGoodsChange(vo->treasureChipList);
}

void ChangeVOUtil::updateRewardsVoArrayToModels(const std::vector<Ref<ChangeVO>>& list) {
  // A null entry returns early from the call and the loop goes on, so the bundles behind it are
  // still applied, in list order.
  for (const Ref<ChangeVO>& vo : list) updateRewardsVoToModels(vo);
}

}  // namespace game
