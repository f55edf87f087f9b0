/*
 * Works out gains by subtracting what the models hold from the totals in an answer, and opens the
 * goods window with them. The two functions for saving reward bundles pass them to `GetItemMgr`,
 * which comes back to `gotRewardHandler` with showing switched off and stores afterwards. The
 * functions for attributes and user items measure, show and store by themselves.
 */
#include "game/state/goods/rewards/GetItemPageUtil.h"

#include "game/state/Pages.h"
#include "game/state/goods/equipment/EquipModel.h"
#include "game/state/goods/heroes/HeroModel.h"
#include "game/state/goods/items/ItemModel.h"
#include "game/state/goods/items/ItemUtil.h"
#include "game/state/goods/rewards/GetItemMgr.h"
#include "game/state/goods/rewards/RewardsUtil.h"
#include "game/state/goods/treasures/TreasureModel.h"
#include "game/state/player/UserModel.h"

namespace game {

namespace {

/// Copies of the stacks, each less what `owned` says that the player has of it.
template <class Stack, class Owned>
GoodsList gainsOf(const std::vector<Ref<Stack>>& stacks, int Stack::* count, Owned owned) {
  GoodsList gains;
  for (const Ref<Stack>& stack : stacks) {
    // A copy, because the answer's own records go on to the models: with 9 owned, a stack of 12
    // gives a copy of 3 while the original still says 12. Subtracting in place would store the
    // gain as the total.
    const Ref<Stack> gain = make<Stack>(*stack);
    (*gain).*count -= owned(stack);
    // Nothing is filtered here, so a stack that has not grown is still listed, with a count of 0
    // or less.
    gains.push_back(gain);
  }
  return gains;
}

template <class Chip, class ChipModel>
GoodsList chipGains(const std::vector<Ref<Chip>>& stacks, int Chip::* count,
                    const Ref<ChipModel>& model) {
  return gainsOf(stacks, count,
                 [&](const Ref<Chip>& chip) { return model->getChipCountById(chip->id); });
}

GoodsList itemGains(const ItemModel::Items& items) {
  // Nothing is subtracted from a coupon, so it is shown with the full number of its record.
  return gainsOf(items, &UserItem::num, [](const Ref<UserItem>& item) {
    return ItemUtil::isCouponByItem(item) ? 0
                                          : ItemModel::instance()->getItemCountById(item->itemID);
  });
}

/// 0 for an attribute whose changes are not shown.
double shownChange(int key, double value) {
  if (!holds(RewardsUtil::SHOW_ATTRIBUTES, key)) return 0;
  return value - playerHas(key);
}

void showGoodsList(const GoodsList& goods, const Callback<>& callback = {}) {
  if (!goods.empty()) pages::goodsReceived.open(goods, callback);
}

}  // namespace

void GetItemPageUtil::saveRewardsAndShow(const Ref<RewardsVO>& rewards, bool save,
                                         Callback<> callback) {
  GetItemMgr::instance().handleRewards(rewards, save, std::move(callback));
}

void GetItemPageUtil::saveRewardsArrAndShow(const std::vector<Ref<RewardsVO>>& rewardsArr,
                                            bool save) {
  GetItemMgr::instance().handleRewardsArr(rewardsArr, save);
}

GoodsList GetItemPageUtil::gotRewardHandler(const Ref<RewardsVO>& rewardVo, bool show,
                                            Callback<> callback) {
  GoodsList gains;
  if (!rewardVo) return gains;
  const RewardsVO& bundle = *rewardVo;
  // Whole pieces are listed as they come, with nothing subtracted; the chips beside them are
  // stacks and hold the difference.
  append(gains, bundle.equips,
         chipGains(bundle.equipChips, &EquipChip::amount, EquipModel::getInstance()));
  append(gains, bundle.heros, chipGains(bundle.heroChips, &HeroChip::num, HeroModel::instance()));
  append(gains, bundle.treasures,
         chipGains(bundle.treasureChips, &TreasureChip::amount, TreasureModel::getInstance()));
  append(gains, itemGains(bundle.items));
  for (const Ref<AttributeVO>& attribute : bundle.attrs) {
    const double change = shownChange(attribute->key, attribute->value);
    // A fall is left out: a total of 80 against 100 owned gives -20 and no entry, whereas
    // `showAttributeAndSave` would list it.
    if (change > 0) gains.push_back(makeAttribute(attribute->key, change));
  }
  for (const Ref<Muhon>& muhon : bundle.muhons) gains.push_back(make<Muhon>(*muhon));
  if (show) showGoodsList(gains, callback);
  return gains;
}

void GetItemPageUtil::showAttributeAndSave(const std::vector<std::pair<int, double>>& attrs,
                                           bool save) {
  GoodsList changes;
  for (const auto& [key, value] : attrs) {
    if (const double change = shownChange(key, value); change != 0)
      changes.push_back(makeAttribute(key, change));
    // Stored after its change is measured, or the difference would be gone. Attributes outside
    // `SHOW_ATTRIBUTES` are stored too, though they show no change.
    if (save) storeTotal(key, value);
  }
  showGoodsList(changes);
}

void GetItemPageUtil::showUserItemAndSave(const std::vector<Ref<UserItem>>& items,
                                          const GoodsList& othersShow, bool save) {
  const Ref<ItemModel> bag = ItemModel::instance();
  // Counts by base id, where `gotRewardHandler` goes by the item's own id.
  GoodsList gains = gainsOf(items, &UserItem::num, [&](const Ref<UserItem>& item) {
    return bag->getItemCountByBaseId(item->baseID);
  });
  append(gains, othersShow);
  showGoodsList(gains);
  // Comes last because `gainsOf` reads the bag's old counts. `othersShow` is displayed as given
  // and is not stored here.
  if (save) bag->updateUserItem(items);
}

}  // namespace game
