/*
 * Answers for a Gear, which holds either equipment or a treasure, the questions that differ
 * between the two: who wears it, whether it can be refined, what a row shows and how it is put on.
 * The functions branch on which pointer is set and hand over to the utilities and requests of that
 * kind. A Gear must hold one of the two, for the remaining pointer is read without a check.
 */
#include "features/lineup/pickers/GearChoice.h"

#include "core/utilities/Sort.h"
#include "game/state/goods/GoodsConfigs.h"
#include "game/state/goods/equipment/EquipRequests.h"
#include "game/state/goods/heroes/HeroModel.h"
#include "game/state/goods/rules/EquipUtil.h"
#include "game/state/goods/rules/TreasureUtil.h"
#include "game/state/goods/treasures/TreasureRequests.h"
#include "game/state/rules/OpenLevelUtil.h"

namespace features::lineup {

namespace {

double wearerIdOf(const Gear& gear) {
  return gear.equip ? gear.equip->heroId : gear.treasure->heroId;
}

GearDetails detailsOfEquip(const UserEquip& equip) {
  // The values follow the field order of GearDetails. The first three are all ints, so the
  // compiler would not notice a swap.
  const auto row = LocalDataMgr::getCfg<EquipConfig>(equip.baseId);
  return {row->mainType, row->quality, equip.ranks,
          EquipUtil::getEquipBasePropertiesDesc(equip.equipLevel, equip.ranks, equip.baseId),
          EquipUtil::getEquipPathl(row->icon)};
}

GearDetails detailsOfTreasure(const Treasure& treasure) {
  const auto row = LocalDataMgr::getCfg<TreasureConfig>(treasure.baseId);
  return {row->mainType, row->quality,
          TreasureUtil::getRefineTimes(treasure.refineAttrs, treasure.baseId),
          TreasureUtil::getBaseProperties(treasure.level, treasure.baseId),
          TreasureUtil::getTreasurePathl(row->icon)};
}

}  // namespace

Ref<Hero> wearerOf(const Gear& gear) {
  // Null has two causes: the piece is free, or its heroId names nobody in HeroModel. Only isFree
  // tells whether it is worn.
  return isFree(gear) ? nullptr : HeroModel::instance()->getHeroById(wearerIdOf(gear));
}

bool isFree(const Gear& gear) {
  return !EquipUtil::isNum(wearerIdOf(gear));
}

bool canBeRefined(const Gear& gear) {
  if (gear.treasure)
    return TreasureUtil::canRefineByConfig(
        LocalDataMgr::getCfg<TreasureConfig>(gear.treasure->baseId));
  // Equipment is judged by its star against REFINE_MIN_STAR; without a table row it counts as not
  // refinable.
  const auto row = LocalDataMgr::getCfg<EquipConfig>(gear.equip->baseId);
  return row && OpenLevelUtil::isOpen(row->star, ConstantType::REFINE_MIN_STAR);
}

void sortCandidates(std::vector<GearCandidate>& candidates) {
  core::sort(candidates, [](const GearCandidate& a, const GearCandidate& b) {
    // More fates lead: 2 against 0 give 0 - 2 = -2, which puts a first.
    if (a.fateCount != b.fateCount) return b.fateCount - a.fateCount;
    // Only a is asked for its kind, so one list must hold equipment alone or treasures alone.
    return a.gear.equip ? EquipUtil::sortEquip(a.gear.equip, b.gear.equip)
                        : TreasureUtil::sortTreasure(a.gear.treasure, b.gear.treasure);
  });
}

void dress(double heroId, int mainType, const Gear& gear) {
  if (gear.equip) {
    // What the hero wears is looked up at the moment of the request; an empty slot sends 0 as the
    // replaced id.
    const Ref<UserEquip> replaced = EquipUtil::getHeroEquipIdByMainType(heroId, mainType);
    EquipRequests::dress(heroId, gear.equip->id, replaced ? replaced->id : 0);
  } else {
    const Ref<Treasure> replaced = TreasureUtil::getHeroTreasureByMainType(heroId, mainType);
    TreasureRequests::dress(heroId, gear.treasure->id, replaced ? replaced->id : 0);
  }
}

GearDetails detailsOf(const Gear& gear) {
  return gear.equip ? detailsOfEquip(*gear.equip) : detailsOfTreasure(*gear.treasure);
}

}  // namespace features::lineup
