#pragma once

#include "game/state/goods/GoodsConfigs.h"
#include "game/state/goods/items/ItemModel.h"

namespace features::bag {

using namespace game;

struct ItemConstant {
  static constexpr int VIP_TYPE = 310;  ///< the `childType` of boxes that open without their key
};

/// What can be done with the bag's stacks.
struct BagRules {
  /// The item without which a box stays shut; 0 when none is needed.
  static int keyOf(const ItemConfig& item);
  /// How many of a stack can be used at once.
  static int mostUsable(const UserItem& stack, const ItemConfig& item);
  /// A coupon without a time never is.
  static bool isExpired(const UserItem& coupon);
};

}  // namespace features::bag
