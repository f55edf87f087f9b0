#include "features/recharge/Register.h"

#include "features/recharge/ChargeMainView.h"
#include "features/recharge/RechargeController.h"
#include "game/state/Pages.h"

namespace features::recharge {

void registerRecharge() {
  describe<RechargeController>("com.controller.RechargeController");
  pages::recharge.bind<ChargeMainView>();
}

}  // namespace features::recharge
