/*
 * Names openers for the soul windows and for two furnace results. Most take the first soul from
 * MuhonModel when they run, so the player needs at least one. The furnace results open with an
 * empty list.
 */
#include "game/state/furnace/BoilerOpenUtil.h"
#include "game/state/goods/heroes/HeroModel.h"
#include "game/state/goods/lineup/BattleModel.h"
#include "game/state/goods/rules/MuhonUtil.h"
#include "game/state/goods/souls/MuhonModel.h"
#include "support/walking/Samples.h"

namespace walking {
namespace {

using namespace game;

// Takes the first soul in the model's order and compares nothing itself.
Ref<Muhon> bestSoul() {
  return firstOf(MuhonModel::instance()->getMuhons());
}

// The hero and the slot go into BattleModel before the window opens, and again as arguments, so
// the two must agree. The slot is the count itself, not one less.
void fillLastSoulSlot() {
  const Ref<Hero> hero = HeroModel::instance()->getMainRoleCard();
  BattleModel::instance()->battleSelectEquipHeroId = hero->id;
  BattleModel::instance()->battleMuhonPosition = MuhonUtil::MUHON_GRID_COUNT;
  MuhonUtil::openChangeMuhon(hero, MuhonUtil::MUHON_GRID_COUNT);
}

const Samples soulSamples{
    {"soulInfo", [] { pages::soulInfo.open(bestSoul(), pages::SoulInfoMode::TYPE_ALL); }},
    {"soulStrength", [] { MuhonModel::instance()->updateStrengthView(bestSoul()); }},
    {"soulTenResult", [] { pages::soulTenResult.open({bestSoul()}); }},
    {"changeSoul", fillLastSoulSlot},
    {"smeltResult", [] { BoilerOpenUtil::openBoilerResWin(BoilerType::REFINE, {}); }},
    {"rebirthResult", [] { BoilerOpenUtil::openBoilerResWin(BoilerType::REBIRTH, {}); }},
};

}  // namespace
}  // namespace walking
