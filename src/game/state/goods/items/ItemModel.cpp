/*
 * Holds the bag's stacks by id, the server's coupon list and the waiting rewards, and raises an
 * event when they change. Lists pass through `store` and goods changes go straight to `setCount`,
 * the one place where a held stack's count changes. Growth and new stacks go to `markNew`, and
 * `tellChange` then raises the events once for the whole batch.
 */
#include "game/state/goods/items/ItemModel.h"

#include "game/state/goods/items/ItemUtil.h"
#include "net/commands/BagCmd.h"

namespace game {

Ref<ItemModel> ItemModel::instance() {
  return Managers::models().getInstance<ItemModel>();
}

Ref<UserItem> ItemModel::getItemByBaseId(int baseId) const {
  for (const auto& [id, item] : _items._content) {
    if (item->baseID == baseId) return item;
  }
  return nullptr;
}

int ItemModel::getItemCountById(double itemId) const {
  const Ref<UserItem> item = getItem(itemId);
  return item ? item->num : 0;
}

int ItemModel::getItemCountByBaseId(int baseId) const {
  return sumOver(_items,
                 [&](const UserItem& item) { return item.baseID == baseId ? item.num : 0; });
}

void ItemModel::updateUserItem(const Items& items, bool sendUpdate) {
  for (const Ref<UserItem>& item : items) {
    if (item) store(item);
  }
  if (sendUpdate) tellChange(!items.empty());
}

void ItemModel::setUserItem(const Items& items) {
  // `kinds` holds at most true and false. A list of coupons alone gives only true, so held stacks
  // of other items survive; an empty list gives neither and removes nothing.
  std::set<double> listed;
  std::set<bool> kinds;  // whether of coupons
  for (const Ref<UserItem>& item : items) {
    listed.insert(item->itemID);
    kinds.insert(ItemUtil::isCouponByItem(item));
  }
  // The ids are collected first, because removing a stack inside the loop would change the map
  // that it walks.
  Ids gone;
  for (const auto& [id, held] : _items._content) {
    if (!listed.contains(id) && kinds.contains(ItemUtil::isCouponByItem(held))) gone.push_back(id);
  }
  if (!gone.empty()) deleteItem(gone);
  updateUserItem(items);
}

// `num` is the stack's new total, not a difference: 5 held and a change to 3 leaves 3. A change
// for a stack that is not held is skipped.
void ItemModel::updateGoodsChange(const GoodsChanges& goods) {
  bool changed = false;
  for (const Ref<GoodsChangeVO>& change : goods) {
    const Ref<UserItem> held = change ? getItem(change->id) : nullptr;
    if (!held) continue;
    setCount(*held, change->num);
    changed = true;
  }
  tellChange(changed);
}

void ItemModel::deleteItem(const Ids& itemIds) {
  for (double id : itemIds) _items.remove(id);
  updateData({UpdateType::UPDATE_ITEM_LIST});
}

void ItemModel::store(const Ref<UserItem>& item) {
  if (const Ref<UserItem> held = getItem(item->itemID)) return setCount(*held, item->num);
  // A stack that is new and already empty never enters the bag. The check follows the one for held
  // stacks, because there a 0 has to remove the stack.
  if (item->num <= 0) return;
  _items.put(item->itemID, item);
  markNew(item->itemID);
}

// The old count must be compared before it is overwritten: from 3 to 5 marks the stack as new,
// from 5 to 3 does not. Callers keep a `Ref` of their own, as removal drops the one in the map.
void ItemModel::setCount(UserItem& held, int num) {
  if (num > held.num) markNew(held.itemID);
  held.num = num;
  if (num <= 0) _items.remove(held.itemID);
}

void ItemModel::markNew(double itemId) {
  // While the request state of the list command is false, stored stacks raise no tip.
  if (!CmdReqMgr::instance().cmdReqState(BagCmd::LIST_GOODS)) return;
  newItems.push_back(itemId);
  itemTip = true;
}

void ItemModel::tellChange(bool listChanged) {
  if (listChanged) updateData({UpdateType::UPDATE_ITEM_LIST});
  // Depends on the flag alone, so the tip's event is raised again with each batch for as long as
  // `itemTip` stays set.
  if (itemTip) updatePop();
}

// An empty optional clears silently, while one that holds an empty list still raises the event.
// `setUseGetItemList` keeps the same rule.
void ItemModel::setUseItem(std::optional<GoodsChanges> changes) {
  _useItem = std::move(changes);
  if (_useItem) updateData({UpdateType::UPDATE_USE_ITEM});
}

void ItemModel::setUseGetItemList(std::optional<Items> items) {
  _useGetItemList = std::move(items);
  if (_useGetItemList) updateData({UpdateType::UPDATE_GET_ITEM});
}

// Without `dispose` the coupons are merged by id, and those that the new list lacks remain.
void ItemModel::updateCoupon(const Items& coupons, bool dispose) {
  if (dispose) _coupons.clear();
  for (const Ref<UserItem>& coupon : coupons) _coupons.put(coupon->itemID, coupon);
  updateData({UpdateType::UPDATE_COUPON_LIST});
}

void ItemModel::destroy() {
  _items.clear();
  _coupons.clear();
  _rewards.clear();
  _useItem.reset();
  _useGetItemList.reset();
  newItems.clear();
  openClaims.clear();
  giftCenterRewards = {};
}

}  // namespace game
