#pragma once

#include "game/state/goods/Owned.h"

namespace game {

/// The commands about the bag and the reward centre, with what their answers find again.
struct ItemRequests {
  struct Use {
    int baseId = 0, count = 0;
    double couponPrice = 0;  ///< of what a coupon buys
  };
  struct Sell {
    Callback<> refused;
  };
  struct Claim {
    int entryId = 0;
  };

  /// The kind is `DEFAULT` or `COUPONS` of `BagType`.
  static void listGoods(int bagKind);
  static void useItem(const UserItem& stack, int count);
  static void useCoupon(const UserItem& coupon, double price);
  /// One that has expired: using it sells it.
  static void sellCoupon(const UserItem& coupon);
  static void sellItems(const Ids& itemIds, Callback<> refused = {});
  /// One entry or many; their goods are shown together.
  static void claimRewards(const std::vector<int>& entryIds);
};

}  // namespace game
