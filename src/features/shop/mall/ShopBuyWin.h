#pragma once

#include "features/shop/mall/Purchase.h"
#include "game/widgets/frames/BaseEquipAlertWin.h"

namespace features::shop {

/// Buys one mall row in a chosen count. Whether the gold suffices is for the server to say.
class ShopBuyWin : public BaseEquipAlertWin {
 public:
  explicit ShopBuyWin(int id);

 private:
  void choose(int count);
  void buy();

  Ref<Purchase> _purchase;  // none for an id without a row
};

}  // namespace features::shop
