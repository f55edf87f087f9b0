/*
 * Binds the bag pages and info windows to their page handles, so that code elsewhere can open them
 * by handle without including the classes that are named here.
 */
#include "features/equipment/Register.h"

#include "features/equipment/bag/EquipBagPage.h"
#include "features/equipment/bag/TreasureBagPage.h"
#include "features/equipment/info/EquipSuitWin.h"
#include "features/equipment/info/TreasureFateInfoPage.h"
#include "game/state/Pages.h"

namespace features::equipment {

void registerEquipment() {
  pages::equipBag.bind<EquipBagPage>();
  pages::treasureBag.bind<TreasureBagPage>();
  pages::equipInfo.bind<EquipSuitWin>();
  pages::treasureInfo.bind<TreasureFateInfoPage>();
}

}  // namespace features::equipment
