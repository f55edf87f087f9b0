/*
 * Keeps one `Purchase` for each row on sale and sums them into an order and its price. Amounts are
 * limited by `Purchase::choose`, at the start as well as on every later change.
 */
#include "features/shop/mall/QuickBuyComp.h"

#include "game/state/shop/ShopModel.h"

namespace features::shop {

QuickBuyComp::QuickBuyComp() {
  const HashMap<int, int> presets = ShopModel::instance()->quickBuyHash();
  // A preset of 20 on a row with 5 left becomes 5.
  for (const Ref<MallConfig>& row : ShopUtil::getShopItem())
    _purchases.emplace_back(make<Purchase>(row, MAX))->choose(presets.getValue(row->id));
}

void QuickBuyComp::renew() {
  for (const Ref<Purchase>& purchase : _purchases) purchase->renew();
}

// Rows with an amount of 0 are left out, so the order can be empty.
MallItems QuickBuyComp::mallVoList() const {
  MallItems order;
  for (const Ref<Purchase>& purchase : _purchases) {
    if (purchase->amount() > 0) order.push_back(mallItem(purchase->row->id, purchase->amount()));
  }
  return order;
}

int QuickBuyComp::price() const {
  int total = 0;
  for (const Ref<Purchase>& purchase : _purchases) total += purchase->price();
  return total;
}

}  // namespace features::shop
