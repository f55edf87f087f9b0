#pragma once

#include "game/state/shop/ShopModel.h"

namespace game {

/// How a row of the shop is limited.
struct ShopItemType {
  enum : int { NORMAL = 0, DAY_LIMIT = 1, ACCOUNT_LIMIT = 2 };
};

/// The shop's rows, limits and prices, as they are shown. The server charges and counts.
struct ShopUtil {
  /// The rows that are on sale now, in their order.
  static std::vector<Ref<MallConfig>> getShopItem();
  /// From the beginning of the first date to the beginning of the second, by the device's calendar.
  static bool isOpen(const std::string& openTime, double now = Managers::maintimes().time());

  static int getTypeByCfg(const MallConfig& cfg);
  /// With what the player's VIP level adds; 0 for no limit.
  static int getLimit(const Ref<MallConfig>& cfg);
  static int getLimit(const Ref<MallConfig>& cfg, int vip);
  static int getLimitById(int id) { return getLimit(LocalDataMgr::getCfg<MallConfig>(id)); }
  /// How many more can be bought; nothing for a row without a limit.
  static std::optional<int> getRemaining(const Ref<MallConfig>& cfg);
  /// The model's own record of the count bought.
  static Ref<MallItemVO> getMallItemById(int id);

  /// The price of one purchase after `times` others; `itemPrice` is the row's price or list price.
  static int getItemPrice(int id, int itemPrice, int times);
  static int getItemsPriceByCount(int id, int itemPrice, int currentTimes, int count);
  /// The price of the player's next purchases.
  static int getItemsPriceByMallCfg(const Ref<MallConfig>& cfg, int count);

  /// In the colour of the item's quality.
  static std::string getItemNameByMallCfg(const Ref<MallConfig>& cfg);

  // Red dots: the big draw is free
  static bool recruitTip();
  static bool menuShopTip() { return recruitTip(); }
};

}  // namespace game
