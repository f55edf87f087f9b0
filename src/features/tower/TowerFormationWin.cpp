/*
 * Lists one team's heroes as cards built from its base ids alone; a touched card makes a fresh
 * Hero with just its base set and opens it on the hero page in other-player mode.
 */
#include "features/tower/TowerFormationWin.h"

#include "fight/replay/figures/TeamCards.h"
#include "game/state/Pages.h"
#include "game/state/rules/OpenPageUtil.h"

namespace features::tower {
namespace {

void showHero(int baseId) {
  auto hero = make<Hero>();
  hero->base = baseId;
  OpenPageUtil::openInFront(pages::heroInfo, {hero, pages::HeroInfoMode::OTHER_PLAYER});
}

}  // namespace

TowerFormationWin::TowerFormationWin(const Ref<TowerTarget>& team)
    : BaseEquipAlertWin("Tower.FormationView") {
  _panel.closeButton("close");
  _panel.root()->addChild(make<fight::TeamCards>(team->heroBaseIds, &showHero));
}

}  // namespace features::tower
