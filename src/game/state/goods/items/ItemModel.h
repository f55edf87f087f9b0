#pragma once

#include <set>

#include "game/state/goods/GoodsConfigs.h"
#include "game/state/goods/GoodsTypes.h"
#include "game/state/goods/Owned.h"
#include "game/state/goods/rewards/RewardData.h"

namespace game {

/// The bag's stacks of items, and what waits in the reward centre.
class ItemModel : public Model {
 public:
  using Items = std::vector<Ref<UserItem>>;

  static Ref<ItemModel> instance();

  const ById<UserItem>& itemHash() const { return _items; }
  Ref<UserItem> getItem(double itemId) const { return _items.getValue(itemId); }
  /// Any one stack of that kind.
  Ref<UserItem> getItemByBaseId(int baseId) const;
  int getItemCountById(double itemId) const;
  int getItemCountByBaseId(int baseId) const;

  /// A held stack takes the new count and stays the same record; at 0 it is gone.
  void updateUserItem(const Items& items, bool sendUpdate = true);
  /// The same, and what the list lacks is gone, but only of the kinds that it has: one of coupons
  /// alone says nothing of other items.
  void setUserItem(const Items& items);
  void updateGoodsChange(const GoodsChanges& goods);
  void deleteItem(const Ids& itemIds);

  // What has come or grown since the bag was last seen
  bool itemTip = false;
  Ids newItems;
  void updatePop() { updateData({UpdateType::UPDATE_TIP_POP_MENU}); }

  /// The stacks that the last use of an item took from, and those that it gave. The bag's pages
  /// clear them once they have followed.
  const std::optional<GoodsChanges>& useItem() const { return _useItem; }
  void setUseItem(std::optional<GoodsChanges> changes);
  const std::optional<Items>& useGetItemList() const { return _useGetItemList; }
  void setUseGetItemList(std::optional<Items> items);

  /// The server's own list of coupons. Screens show those of `itemHash`.
  const ById<UserItem>& couponHash() const { return _coupons; }
  Items couponList() const { return _coupons.values(); }
  void updateCoupon(const Items& coupons, bool dispose = false);
  bool getCouponCmd() const { return _couponsListed; }
  void setCouponCmd() { _couponsListed = true; }

  // The reward centre
  std::vector<Ref<RewardEntity>> getRewardHashArray() const { return _rewards.values(); }
  void updateRewardHash(int id, const Ref<RewardEntity>& entity) { _rewards.put(id, entity); }
  void removeRewardByID(int id) { _rewards.remove(id); }
  std::set<int> openClaims;    ///< entries whose answers are awaited
  Received giftCenterRewards;  ///< claimed, to be presented together
  void updateListRewardCenter() { updateData({UpdateType::UPDATE_LIST_REWARD_CENTER}); }
  void updateReceiveRewardCenter() { updateData({UpdateType::UPDATE_RECEIVE_REWARD_CENTER}); }

  void destroy() override;

 private:
  void store(const Ref<UserItem>& item);
  void setCount(UserItem& held, int num);
  void markNew(double itemId);
  void tellChange(bool listChanged);

  ById<UserItem> _items, _coupons;
  HashMap<int, Ref<RewardEntity>> _rewards;
  std::optional<GoodsChanges> _useItem;
  std::optional<Items> _useGetItemList;
  bool _couponsListed = false;
};

}  // namespace game
