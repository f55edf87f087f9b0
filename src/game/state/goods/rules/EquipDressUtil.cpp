/*
 * Picks the worn pieces out of all owned ones and sums their levels, quality, refining or ranks
 * over all heroes. Each total filters the owned pieces anew, so no sum is kept that could go
 * stale.
 */
#include "game/state/goods/rules/EquipDressUtil.h"

#include "game/state/goods/rules/EquipUtil.h"
#include "game/state/goods/rules/Lookups.h"

namespace game {

using namespace lookups;

namespace {

Equips wornEquips() {
  return where(ownedEquips(), [](auto& equip) { return isWorn(*equip); });
}

}  // namespace

Equips EquipDressUtil::getHeroEquipsByHeroId(double heroId) {
  // Id 0 means no hero; without the check it could match pieces that carry 0 as their wearer.
  return heroId == 0 ? Equips{} : where(ownedEquips(), wornBy(heroId));
}

int EquipDressUtil::getHeroEquipsTotalLevel() {
  return sumOf(wornEquips(), [](auto& equip) { return equip->equipLevel; });
}

int EquipDressUtil::getHeroEquipsTotalCount() {
  return std::ssize(wornEquips());
}

int EquipDressUtil::getHeroEquipsTotalQuality() {
  return sumOf(wornEquips(),
               [](auto& equip) { return field(rowOf(equip), &EquipConfig::quality); });
}

int EquipDressUtil::getHeroEquipsTotalRefine() {
  // Adds up numbers of refinings, which `EquipUtil` derives, not the refined amounts themselves.
  return sumOf(wornEquips(),
               [](auto& equip) { return EquipUtil::getRefineTimes(equip->id, rowOf(equip)); });
}

int EquipDressUtil::getHeroEquipsTotalPhase() {
  return sumOf(wornEquips(), [](auto& equip) { return equip->ranks; });
}

}  // namespace game
