/*
 * Sums one figure over the heroes on the battle grid. Each public method hands its own reader to
 * sumOf, and besideMainCard filters the grid afresh on every call, so a change of lineup shows at
 * once.
 */
#include "game/state/goods/rules/HeroBattleUtil.h"

#include "game/state/goods/rules/ElementsUtil.h"
#include "game/state/goods/rules/Lookups.h"

namespace game {

using namespace lookups;

namespace {

Heroes besideMainCard() {
  return where(BattleModel::instance()->getBattleHeros(),
               [](auto& hero) { return !HeroModel::instance()->isMainRoleCard(hero->id); });
}

}  // namespace

int HeroBattleUtil::getBattleHerosStrength() {
  return sumOf(besideMainCard(), [](auto& hero) { return hero->level; });
}

int HeroBattleUtil::getBattleHerosPhase() {
  return sumOf(besideMainCard(), [](auto& hero) { return hero->ranks; });
}

int HeroBattleUtil::getBattleHerosElementsLevel() {
  return sumOf(besideMainCard(), ElementsUtil::heroElementsLevel);
}

}  // namespace game
