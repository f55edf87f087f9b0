#pragma once

#include "game/state/shop/RechargeModel.h"

namespace features::recharge {

/// An amount of gold, its bonus, and the button that pays for it.
class ChargeItemComp : public View {
 public:
  explicit ChargeItemComp(Ref<RechargeConfig> option);

 private:
  void pay();

  const Skin _skin{*this, "Charge.ItemComp"};
  const Ref<RechargeConfig> _option;
};

}  // namespace features::recharge
