/*
 * Answers from config, stock and clock whether and how much of a stack can be used.
 */
#include "features/bag/BagRules.h"

namespace features::bag {

int BagRules::keyOf(const ItemConfig& item) {
  const bool isLocked =
      item.mainType == ItemBigType::BOX && item.childType != ItemConstant::VIP_TYPE;
  return isLocked ? item.matchesId : 0;
}

int BagRules::mostUsable(const UserItem& stack, const ItemConfig& item) {
  const int key = keyOf(item);
  // Each locked box takes one key: 5 boxes with 2 keys give 2, without keys 0.
  return key ? std::min(stack.num, ItemModel::instance()->getItemCountByBaseId(key)) : stack.num;
}

bool BagRules::isExpired(const UserItem& coupon) {
  return coupon.expirateTime > 0 && coupon.expirateTime < Managers::maintimes().time();
}

}  // namespace features::bag
