/*
 * Makes ChargeMainView the scene behind pages::recharge, with a single binding.
 */
#include "features/recharge/Register.h"

#include "features/recharge/ChargeMainView.h"
#include "game/state/Pages.h"

namespace features::recharge {

void registerRecharge() {
  pages::recharge.bind<ChargeMainView>();
}

}  // namespace features::recharge
