/*
 * Ties four furnace pages to the classes that show them, so that other code can open them through
 * `pages` without including those classes.
 */
#include "features/furnace/Register.h"

#include "features/furnace/BoilerSelectMaterialTabView.h"
#include "features/furnace/BoilerView.h"
#include "features/furnace/BoilerWindows.h"
#include "game/state/Pages.h"

namespace features::furnace {

void registerFurnace() {
  pages::furnace.bind<BoilerView>();
  pages::furnacePicker.bind<BoilerSelectMaterialTabView>();
  pages::smeltResult.bind<BoilerRefinWin>();
  pages::rebirthResult.bind<BoilerRebirthWin>();
}

}  // namespace features::furnace
