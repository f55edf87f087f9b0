/*
 * Ties the tower's page entries to their scenes, so that other code can visit one, as the fight
 * scene's back button does, without including the scene's header.
 */
#include "features/tower/Register.h"

#include "features/tower/TowerBonusViews.h"
#include "features/tower/TowerFightView.h"
#include "features/tower/TowerMainView.h"
#include "features/tower/TowerRewardView.h"
#include "game/state/Pages.h"

namespace features::tower {

void registerTower() {
  pages::tower.bind<TowerMainView>();
  pages::towerFight.bind<TowerFightView>();
  pages::towerBonus.bind<TowerTemporaryView>();
  pages::towerReward.bind<TowerRewardView>();
}

}  // namespace features::tower
