/*
 * Looks for idle goods that beat what a hero wears and stops at the first find. betterDress asks
 * for each hero on the grid, betterEquipByHero goes through the slots, and betterMuhonByHero
 * through the souls. All of them end in anyIdle, which passes over worn pieces and those without a
 * row.
 */
#include "game/state/goods/rules/HeroDressTipUtil.h"

#include "game/state/goods/rules/EquipUtil.h"
#include "game/state/goods/rules/FateUtil.h"
#include "game/state/goods/rules/Lookups.h"
#include "game/state/goods/rules/MuhonUtil.h"
#include "game/state/goods/rules/TreasureUtil.h"

namespace game {

using namespace lookups;

namespace {

/// Whether the row of something that nobody wears passes the test.
template <class Goods, class Test>
bool anyIdle(Goods&& goods, Test test) {
  return std::ranges::any_of(goods, [&](const auto& each) {
    if (isWorn(*each)) return false;
    const auto cfg = rowOf(each);
    return cfg && test(*cfg);
  });
}

int openSoulSlots() {
  return gatesOpen(playerLevel(), ConstantType::MUHON_GRID_OPEN_LEVEL, MuhonUtil::MUHON_GRID_COUNT);
}

}  // namespace

bool HeroDressTipUtil::betterDress() {
  // Until a soul slot is open, souls are not looked at for any hero.
  const bool withSouls = openSoulSlots() > 0;
  return std::ranges::any_of(BattleModel::instance()->getBattleHeros(), [&](const auto& hero) {
    return betterEquipByHero(hero) || (withSouls && betterMuhonByHero(hero));
  });
}

bool HeroDressTipUtil::betterEquipByHero(const Ref<Hero>& hero) {
  // Weapon to jewel must be numbered without gaps for this loop. Mount and treasure are asked for
  // separately because they are kept among the treasures, with a table of their own.
  for (int slot = EquipType::MAIN_WEAPON; slot <= EquipType::MAIN_JEWEL; ++slot) {
    if (betterEquipDress(hero, slot)) return true;
  }
  return betterTreasureDress(hero, EquipType::MAIN_MOUNT) ||
         betterTreasureDress(hero, EquipType::MAIN_TREASURE);
}

bool HeroDressTipUtil::betterEquipDress(const Ref<Hero>& hero, int mainType) {
  if (!hero) return false;
  const Ref<UserEquip> worn = EquipUtil::getHeroEquipIdByMainType(hero->id, mainType);
  if (worn && FateUtil::isFateEquip(hero, worn->baseId)) return false;
  const int quality = field(rowOf(worn), &EquipConfig::quality);
  // Only a strictly higher quality counts: with 3 worn, another 3 raises no hint.
  return anyIdle(ownedEquips(), [&](const EquipConfig& cfg) {
    return cfg.mainType == mainType && cfg.quality > quality;
  });
}

bool HeroDressTipUtil::betterTreasureDress(const Ref<Hero>& hero, int mainType) {
  if (!hero) return false;
  const Ref<Treasure> worn = TreasureUtil::getHeroTreasureByMainType(hero->id, mainType);
  if (worn && FateUtil::isFateTreasure(hero, worn->baseId)) return false;
  const int quality = field(rowOf(worn), &TreasureConfig::quality);
  return anyIdle(ownedTreasures(), [&](const TreasureConfig& cfg) {
    // A piece marked expTreasure is never offered, however high its quality.
    return cfg.mainType == mainType && !cfg.expTreasure && cfg.quality > quality;
  });
}

bool HeroDressTipUtil::betterMuhonByHero(const Ref<Hero>& hero) {
  if (!hero) return false;
  const Muhons worn = MuhonModel::instance()->getHeroMuhonById(hero->id);
  // Fewer souls than open slots means an empty one, for example two souls with three slots open,
  // and null asks for that slot. If nothing fits there, each worn soul is compared in turn.
  if (std::ssize(worn) < openSoulSlots() && betterMuhonDress(hero, nullptr)) return true;
  return std::ranges::any_of(worn, [&](const auto& soul) { return betterMuhonDress(hero, soul); });
}

bool HeroDressTipUtil::betterMuhonDress(const Ref<Hero>& hero, const Ref<Muhon>& muhon) {
  if (!hero || (muhon && muhon->heroId != hero->id)) return false;
  // With -1 for an empty slot, even a soul of potential 0 is better than none.
  const int potential = muhon ? field(rowOf(muhon), &MuhonConfig::potential) : -1;
  return anyIdle(MuhonModel::instance()->getMuhonCanDressByHero(hero, muhon),
                 [&](const MuhonConfig& cfg) { return cfg.potential > potential; });
}

}  // namespace game
