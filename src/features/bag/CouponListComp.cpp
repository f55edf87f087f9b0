/*
 * Supplies the coupon tab's part of StackListComp: which stacks belong, their order, and which
 * rows need redrawing after a use. It remembers the kinds last used, because a purchase touches
 * rows whose own stack hasn't changed.
 */
#include "features/bag/CouponListComp.h"

#include "features/bag/CouponRender.h"
#include "game/state/goods/items/ItemUtil.h"

namespace features::bag {

namespace {

constexpr int NoCouponsText = 14009;

}  // namespace

CouponListComp::CouponListComp(const Skin& panel) : StackListComp(panel, NoCouponsText) {
  constexpr int RowsInView = 5, Gap = 2;
  _list = make<VRollItemDataList>(RowsInView, classOf<CouponRender>(), Gap);
  _list->visionResize(_w, _h);
  place(_list);
}

Ids CouponListComp::getOvertimeCoupon() const {
  Ids expired;
  for (const Ref<UserItem>& coupon : _stacks) {
    if (BagRules::isExpired(*coupon)) expired.push_back(coupon->itemID);
  }
  return expired;
}

CouponListComp::Stacks CouponListComp::owned() const {
  return ItemUtil::getCouponList();
}

/// What ends first, then the better, then the newer.
bool CouponListComp::goesBefore(const UserItem& a, const UserItem& b) const {
  const auto rank = [](const UserItem& coupon) {
    // NaN would break the sort's ordering, so it counts as 0. Coupons without a time thus stand
    // ahead of all dated ones.
    const double end = std::isnan(coupon.expirateTime) ? 0 : coupon.expirateTime;
    // Negated to sort downwards: at the same end, quality 4 goes before 3, as -4 is less than -3.
    return std::tuple(end, -LocalDataMgr::getCfg<ItemConfig>(coupon.baseID)->quality,
                      -coupon.itemID);
  };
  return rank(a) < rank(b);
}

/// A purchase raises the price on all coupons of its kind.
bool CouponListComp::isTouched(const UserItem& stack) const {
  return StackListComp::isTouched(stack) || std::ranges::count(_usedKinds, stack.baseID) > 0;
}

void CouponListComp::updateSingle(const Value&) {
  const GoodsChanges used = ItemModel::instance()->useItem().value_or(GoodsChanges());
  // Set before the base's update, so that `isTouched` sees the kinds of this use, and worked out
  // from the stacks as still listed.
  _usedKinds = ItemUtil::getCouponBaseIdByGoodsChange(used, _stacks).values();
  StackListComp::updateSingle();
}

}  // namespace features::bag
