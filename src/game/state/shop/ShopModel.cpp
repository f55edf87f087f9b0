/*
 * Counts what the player has bought and keeps the presets for quick buying. Counts lie in two
 * tables, one for rows limited by the account and one for all others; the new day clears only the
 * latter. The records are shared, not copied, so a change to one shows wherever it is held.
 */
#include "game/state/shop/ShopModel.h"

#include "game/state/shop/ShopUtil.h"

namespace game {

Ref<MallItemVO> mallItem(int mallId, int amount) {
  auto item = make<MallItemVO>();
  item->mallId = mallId;
  item->amount = amount;
  return item;
}

Ref<ShopModel> ShopModel::instance() {
  return Managers::models().getInstance<ShopModel>();
}

void ShopModel::updateItem(const MallItems& items) {
  bool daily = false, account = false;
  for (const auto& item : items) {
    auto row = LocalDataMgr::getCfg<MallConfig>(item->mallId);
    // Without its row the kind of limit is unknown, so the record is not kept.
    if (!row) continue;
    const bool byAccount = ShopUtil::getTypeByCfg(*row) == ShopItemType::ACCOUNT_LIMIT;
    (byAccount ? _accountHash : _dailyItemHash).put(item->mallId, item);
    (byAccount ? account : daily) = true;
  }
  // Sent after the loop, so that views are told once per table and find all counts in place.
  if (daily) updateData({UpdateType::UPDATE_SHOP_DAILY_ITEM});
  if (account) updateData({UpdateType::UPDATE_SHOP_ACCOUNT_ITEM});
}

void ShopModel::nextDay() {
  moneyRefreshTimes = 0;
  updateShopList = _dailyItemHash.values();
  // These are the records in the table itself, so this also resets the counts there.
  for (const auto& item : updateShopList) item->amount = 0;
  updateData({UpdateType::UPDATE_SHOP_DAILY_ITEM});
}

Ref<MallItemVO> ShopModel::getItemByMallId(int id) const {
  auto daily = getDailyItem(id);
  return daily ? daily : getAccountItem(id);
}

int ShopModel::getItemCountByMallId(int id) const {
  auto item = getItemByMallId(id);
  return item ? item->amount : 0;
}

void ShopModel::countPurchases(const MallItems& bought) {
  updateShopList.clear();
  for (const auto& item : bought) {
    Ref<MallItemVO> count = getItemByMallId(item->mallId);
    if (!count) count = mallItem(item->mallId, 0);
    // With 3 bought before and 2 now, the stored record becomes 5. A row not counted yet starts
    // from 0 and enters its table through updateItem.
    count->amount += item->amount;
    updateShopList.push_back(count);
  }
  updateItem(updateShopList);
}

void ShopModel::updateQuickBuyItem(const MallItems& presets) {
  _quickBuyHash.clear();
  for (const auto& preset : presets) _quickBuyHash.put(preset->mallId, preset->amount);
}

Ref<MallItemVO> ShopModel::getQuickBuyItemByMallId(int id) const {
  // A new record each time, so a caller can change the amount without touching the preset.
  return _quickBuyHash.containsKey(id) ? mallItem(id, _quickBuyHash.getValue(id)) : nullptr;
}

void ShopModel::destroy() {
  _dailyItemHash.clear();
  _accountHash.clear();
  _quickBuyHash.clear();
}

}  // namespace game
