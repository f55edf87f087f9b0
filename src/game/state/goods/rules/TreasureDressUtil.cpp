/*
 * Filters the owned treasures by wearer: one query lists those of a single hero, and the others
 * total the count, levels, quality and refinements of what is worn.
 */
#include "game/state/goods/rules/TreasureDressUtil.h"

#include "game/state/goods/rules/Lookups.h"
#include "game/state/goods/rules/TreasureUtil.h"

namespace game {

using namespace lookups;

namespace {

Treasures wornTreasures() {
  return where(ownedTreasures(), [](auto& treasure) { return isWorn(*treasure); });
}

}  // namespace

Treasures TreasureDressUtil::getHeroTreasuresByHeroId(double heroId) {
  // Id 0 returns before the filter runs, so a treasure whose heroId is 0 is never listed as some
  // hero's own.
  return heroId == 0 ? Treasures{} : where(ownedTreasures(), wornBy(heroId));
}

int TreasureDressUtil::getHeroTreasuresCount() {
  return std::ssize(wornTreasures());
}

int TreasureDressUtil::getHeroTreasuresStrength() {
  return sumOf(wornTreasures(), [](auto& treasure) { return treasure->level; });
}

int TreasureDressUtil::getHeroTreasuresQuality() {
  return sumOf(wornTreasures(),
               [](auto& treasure) { return field(rowOf(treasure), &TreasureConfig::quality); });
}

int TreasureDressUtil::getHeroTreasuresRefine() {
  return sumOf(wornTreasures(), [](auto& treasure) {
    // Refinements are counted per treasure before summing, because the size of a step depends on
    // the treasure's own row.
    return TreasureUtil::getRefineTimes(treasure->refineAttrs, treasure->baseId);
  });
}

}  // namespace game
