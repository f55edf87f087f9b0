#pragma once

#include "features/bag/BagRules.h"
#include "game/widgets/lists/ListRow.h"
#include "ui/utilities/Countdown.h"

namespace features::bag {

/// A coupon: it buys its row of the shop for less until it expires, and can only be sold after.
class CouponRender : public ListRow<Ref<UserItem>, RenderBase> {
 public:
  CouponRender() : ListRow("Item.CouponComp") {}

 private:
  void build() override;
  void show(const Ref<UserItem>& stack) override;
  /// Tells the price with the coupon.
  int showPrices();
  void showUsable(bool usable);
  void showTimeLeft(double left);
  void showExpired();
  void use();

  Countdown _countdown;
};

}  // namespace features::bag
