#pragma once

#include "game/state/shop/ShopConfigs.h"
#include "game/widgets/lists/ListRow.h"

namespace features::shop {

/// A row of the mall: the item, what the next one costs, and how many are left.
class ShopItemComp : public ListRow<Ref<MallConfig>> {
 public:
  ShopItemComp() : ListRow("Shop.ShopItemComp") {}

  Ref<Button> buyBtn() { return skin().button("buyBtn"); }

 private:
  void build() override;
  void show(const Ref<MallConfig>& goods) override;
  void showLimit();
  void showPrices();
  void showPrice(Skin::Path label, int textId, Skin::Path amount, int itemPrice, int color);
  void buy();
};

}  // namespace features::shop
