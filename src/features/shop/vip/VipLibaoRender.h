#pragma once

#include "game/state/shop/ShopConfigs.h"
#include "game/widgets/lists/ListRow.h"

namespace features::shop {

/// The pack of one VIP level, with its prices.
class VipLibaoRender : public ListRow<Ref<VIPConfig>> {
 public:
  VipLibaoRender() : ListRow("vip.viplibaoItem") {}

  Ref<Button> buyBtn() { return skin().button("buyBtn"); }

 private:
  void build() override;
  void show(const Ref<VIPConfig>& level) override;
  void showPrices();
  void showButton();
  void buy();

  double _salePriceX = 0;
};

}  // namespace features::shop
