#pragma once

#include "features/shop/mall/Purchase.h"
#include "game/widgets/frames/BaseEquipAlertWin.h"
#include "game/widgets/inputs/CountChooser.h"

namespace features::shop {

/// Buys one mall row in a chosen count. Whether the gold suffices is for the server to say.
class ShopBuyWin : public BaseEquipAlertWin, public ICareData {
 public:
  explicit ShopBuyWin(int id);

  void updateData(const Topics& typeStack) override;

 private:
  void choose(int count);
  void buy();

  Ref<Purchase> _purchase;  // none for an id without a row
  const Ref<CountChooser> _chooser =
      _panel.widget<CountChooser>("chooser", Callback<int>{this, &ShopBuyWin::choose});
};

}  // namespace features::shop
