/*
 * Ties the plunder's scene to `RobPage` and its list of targets to `RobListPage`.
 */
#include "features/plunder/Register.h"

#include "features/plunder/RobListPage.h"
#include "features/plunder/RobPage.h"
#include "game/state/Pages.h"

namespace features::plunder {

void registerPlunder() {
  pages::plunder.bind<RobPage>();
  pages::plunderTargets.bind<RobListPage>();
}

}  // namespace features::plunder
