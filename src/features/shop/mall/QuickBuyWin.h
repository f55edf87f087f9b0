#pragma once

#include "features/shop/mall/QuickBuyComp.h"
#include "game/widgets/frames/BaseEquipAlertWin.h"

namespace features::shop {

/// Buys many mall rows in one request.
class QuickBuyWin : public BaseEquipAlertWin, public ICareData {
 public:
  QuickBuyWin();

  void updateData(const Topics& typeStack) override;
  void showTotal();

 private:
  void showOrder();
  void buy();

  QuickBuyComp _order;
};

}  // namespace features::shop
