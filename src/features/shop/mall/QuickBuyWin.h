#pragma once

#include "features/shop/mall/QuickBuyComp.h"
#include "game/widgets/frames/BaseEquipAlertWin.h"

namespace features::shop {

/// Buys many mall rows in one request.
class QuickBuyWin : public BaseEquipAlertWin {
 public:
  QuickBuyWin();

  void showTotal();

 private:
  void buy();

  const QuickBuyComp _order;
};

}  // namespace features::shop
