/*
 * Works out from the tables and the hero's own state what the next level and rank cost and what
 * blocks them. Nothing is stored or changed here. The obstacle checks cover limits of level, rank
 * and main card; whether the player can pay is left to the caller, except in canRiseWithSpirit(),
 * which joins both questions for a single level.
 */
#include "features/heroes/Growth.h"

#include "core/utilities/Split.h"
#include "game/formula/ExpressionUtil.h"
#include "game/state/goods/GoodsConfigs.h"
#include "game/state/goods/heroes/HeroModel.h"
#include "game/state/goods/items/AllItemUtil.h"
#include "game/state/goods/rules/HeroUtil.h"
#include "game/state/player/UserModel.h"

namespace features::heroes {

using formula::ExpressionUtil;

namespace {

int starLevelOf(const Hero& hero) {
  const auto role = LocalDataMgr::getCfg<RoleConfig>(hero.base);
  return role ? role->starLevel : 0;
}

}  // namespace

int PhaseCost::held() const {
  // The hero's own id is passed along to keep it out of the count, as it cannot be spent on
  // itself.
  if (twinsOf) return HeroModel::instance()->heroCountByBaseId(goods.id, false, {twinsOf->id});
  return AllItemUtil::getItemCount(goods.type, goods.id, false);
}

int Growth::levelExp(const Ref<Hero>& hero, int level) {
  const auto row = LocalDataMgr::getCfg<ExpConfig>(level);
  if (!row) return 0;
  return ExpressionUtil::expression(ExpressionUtil::PARNER_UPGADE, row->cardExp,
                                    starLevelOf(*hero));
}

int Growth::expToRise(const Ref<Hero>& hero, int levels) {
  // Experience already gained is credited first: with 30 gained and levels that take 100 and 120,
  // two levels need 190.
  int exp = -hero->exp;
  for (int step = 0; step < levels; ++step) exp += levelExp(hero, hero->level + step);
  return exp;
}

Growth::Obstacle Growth::levelObstacle(const Ref<Hero>& hero) {
  constexpr int FullLevelText = 1004, AboveMainCardText = 1005;
  if (HeroUtil::cardFullLevel(hero)) return textOf(FullLevelText);
  const Ref<Hero> mainCard = HeroModel::instance()->getMainRoleCard();
  // This blocks the main card too, since its level always equals its own, and every hero while no
  // main card is found.
  if (!mainCard || hero->level >= mainCard->level) return textOf(AboveMainCardText);
  return {};
}

bool Growth::canRiseWithSpirit(const Ref<Hero>& hero) {
  // The scarcer of the two decides: with 500 spirit and 300 silver, a need of 300 passes and 301
  // does not.
  return !levelObstacle(hero) &&
         expToRise(hero, 1) <= std::min(playerHas(PlayerAttributeKeys::LING_QI),
                                        playerHas(PlayerAttributeKeys::SILVER));
}

int Growth::phaseSilver(const Ref<Hero>& hero) {
  if (!HeroUtil::getPhaseConfig(hero)) return 0;
  return ExpressionUtil::expression(ExpressionUtil::UPGRADE_COST, hero->ranks, starLevelOf(*hero));
}

std::vector<PhaseCost> Growth::phaseCosts(const Ref<Hero>& hero) {
  const Ref<PhaseConfig> next = HeroUtil::getPhaseConfig(hero);
  if (!next) return {};
  std::vector<PhaseCost> costs;
  for (const std::vector<int>& entry : splitEntries(next->cost, 3))
    costs.push_back({{entry[0], entry[1], entry[2]}});
  // The hero's own cards come last and carry the hero, which makes held() count twins instead of
  // items.
  if (next->selfNum > 0) costs.push_back({{ItemType::CARD, hero->base, next->selfNum}, hero});
  return costs;
}

Growth::Obstacle Growth::phaseObstacle(const Ref<Hero>& hero) {
  constexpr int TopRankText = 1013, LevelTooLowText = 1014, AboveMainCardText = 1015;
  const Ref<PhaseConfig> next = HeroUtil::getPhaseConfig(hero);
  if (!next) return textOf(TopRankText);
  if (next->levelLimit > hero->level) return textOf(LevelTooLowText, next->levelLimit, next->phase);
  const Ref<Hero> mainCard = HeroModel::instance()->getMainRoleCard();
  // Unlike in levelObstacle(), the main card is exempt and a missing one blocks nothing. Others
  // may draw level but not pass: with the main card at rank 3, a hero of rank 2 may rise and one
  // of rank 3 may not.
  if (mainCard && mainCard->id != hero->id && hero->ranks >= mainCard->ranks)
    return textOf(AboveMainCardText);
  return {};
}

}  // namespace features::heroes
