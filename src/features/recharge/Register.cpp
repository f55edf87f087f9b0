#include "features/recharge/Register.h"

#include "features/recharge/RechargeController.h"

namespace features::recharge {

void registerRecharge() {
  describe<RechargeController>("com.controller.RechargeController");
}

}  // namespace features::recharge
