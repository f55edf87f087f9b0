#pragma once

#include "game/state/shop/ShopConfigs.h"
#include "records/Rewards.h"

namespace game {

using MallItems = std::vector<Ref<MallItemVO>>;

Ref<MallItemVO> mallItem(int mallId, int amount);

/// What the player has bought in the shop, the amounts preset for buying quickly, and the offers of
/// the secret store.
class ShopModel : public Model {
 public:
  static Ref<ShopModel> instance();

  /// The server's day has ended: nothing of what is limited by the day is used yet.
  void nextDay();
  /// Keeps these very records as the counts bought, each in the table of its row's kind of limit.
  void updateItem(const MallItems& items);
  Ref<MallItemVO> getDailyItem(int id) const { return _dailyItemHash.getValue(id); }
  Ref<MallItemVO> getAccountItem(int id) const { return _accountHash.getValue(id); }
  Ref<MallItemVO> getItemByMallId(int id) const;
  int getItemCountByMallId(int id) const;
  MallItems updateShopList;  ///< the records that the last purchase changed
  /// Adds what was bought just now.
  void countPurchases(const MallItems& bought);

  /// Replaces the presets. They go in and out as copies.
  void updateQuickBuyItem(const MallItems& presets);
  Ref<MallItemVO> getQuickBuyItemByMallId(int id) const;
  HashMap<int, int> quickBuyHash() const { return _quickBuyHash; }

  // The secret store
  std::vector<int> mysteryShopArr;  ///< ids of `SwopConfig`
  int freeRefresh = 0;              ///< left
  int moneyRefreshTimes = 0;        ///< used today
  double refreshTime = 0;           ///< of the last refresh
  void updateMysteryShop(int shopID, int times) { _mysteryShopHash.put(shopID, times); }
  int getMysteryShopByShopID(int shopID) const { return _mysteryShopHash.getValue(shopID); }

  void updateSwopItems() { updateData({UpdateType::UPDATE_SWOP_ITEMS}); }
  void updateGetSecretStoreInfo() { updateData({UpdateType::UPDATE_GET_SECRETSTORE_INFO}); }
  void updateMenuTip() { updateData({UpdateType::UPDATE_TIP_SHOP_MENU}); }

  void destroy() override;

 private:
  HashMap<int, Ref<MallItemVO>> _dailyItemHash, _accountHash;
  HashMap<int, int> _quickBuyHash, _mysteryShopHash;
};

}  // namespace game
