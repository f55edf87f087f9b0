/*
 * Picks the player's heroes, equipment and treasures that the furnace can take, and prices a
 * rebirth. `getListByType` goes through `materialsOfKind` to `materials`, which calls the
 * `asMaterial` overload of the goods' type on each owned one and sorts what qualifies.
 * `getSortListByType` cuts such a list into fillings of the slots. `calCost` uses only an entry's
 * id and reads the goods from their model again.
 */
#include "game/state/furnace/BoilerUtil.h"

#include "data/types/ConstantType.h"
#include "game/formula/FormulaUtil.h"
#include "game/state/goods/equipment/EquipModel.h"
#include "game/state/goods/heroes/HeroModel.h"
#include "game/state/goods/rules/ElementsUtil.h"
#include "game/state/goods/rules/EquipUtil.h"
#include "game/state/goods/rules/TreasureUtil.h"
#include "game/state/goods/treasures/TreasureModel.h"

namespace game {
namespace {

// Fills what all three kinds share. The caller adds the values of its kind, and `getListByType`
// the two types.
Ref<BoilerData> materialEntry(const Ref<Counted>& goods, double id, int baseId, int level) {
  auto entry = make<BoilerData>();
  entry->vo = goods;
  entry->id = id;
  entry->baseID = baseId;
  entry->lv = level;
  return entry;
}

// Each gives the entry of goods that qualify, and nothing for others.

Ref<BoilerData> asMaterial(const Ref<Hero>& hero, bool smelting) {
  // Experience cards, and heroes whose `index` is not 0, qualify for neither operation.
  auto row = LocalDataMgr::getCfg<RoleConfig>(hero->base);
  if (!row || row->expCard || hero->index != 0) return nullptr;
  const int leastStar = constant(smelting ? ConstantType::CARD_REFINING_LIMIT_LV
                                          : ConstantType::CARD_REBIRTH_LIMIT_LV);
  const bool improved = hero->ranks != 0 || ElementsUtil::heroElementsLevel(hero) != 0;
  // Smelting refuses a hero with ranks or trained elements, but not one with a raised level.
  // Rebirth needs something to undo: a hero starts at level 1, so an unimproved one fits from
  // level 2.
  const bool fits = smelting ? !improved && row->exp != 0 : improved || hero->level > 1;
  if (!fits || row->starLevel < leastStar) return nullptr;
  auto entry = materialEntry(hero, hero->id, hero->base, hero->level);
  entry->potential = row->potential;
  return entry;
}

Ref<BoilerData> asMaterial(const Ref<UserEquip>& piece, bool smelting) {
  auto row = LocalDataMgr::getCfg<EquipConfig>(piece->baseId);
  if (!row || piece->heroId != 0) return nullptr;
  // Any trace of refining counts, even a mere `successRate`. Such a piece can be reborn but not
  // smelted.
  const bool improved = piece->ranks != 0 || !piece->refineAttrs.empty() || piece->successRate != 0;
  // Equipment starts at level 0, unlike heroes, so any other level is enough for a rebirth. No
  // least star level applies to it.
  const bool fits = smelting ? !improved : improved || piece->equipLevel != 0;
  if (!fits) return nullptr;
  auto entry = materialEntry(piece, piece->id, piece->baseId, piece->equipLevel);
  entry->star = row->star;
  entry->quality = row->quality;
  return entry;
}

Ref<BoilerData> asMaterial(const Ref<Treasure>& treasure, bool smelting) {
  auto row = LocalDataMgr::getCfg<TreasureConfig>(treasure->baseId);
  if (!row || row->expTreasure || treasure->heroId != 0) return nullptr;
  const int leastStar = constant(smelting ? ConstantType::TREASURE_REFINING_LIMIT_LV
                                          : ConstantType::TREASURE_REBIRTH_LIMIT_LV);
  // Only refining bars a treasure from smelting. One of level 5 without refining fits both
  // operations, if its stars reach the limit of each.
  const bool improved = !treasure->refineAttrs.empty();
  const bool fits = smelting ? !improved : improved || treasure->level != 0;
  if (!fits || row->star < leastStar) return nullptr;
  auto entry = materialEntry(treasure, treasure->id, treasure->baseId, treasure->level);
  entry->quality = row->quality;
  return entry;
}

template <class T>
BoilerList materials(const std::vector<Ref<T>>& owned, int boilerType, int BoilerData::* strength) {
  BoilerList entries;
  for (const Ref<T>& goods : owned) {
    if (auto entry = asMaterial(goods, boilerType == BoilerType::REFINE)) entries.push_back(entry);
  }
  // The level comes first, and `strength` decides between equal levels. It must name a field that
  // the `asMaterial` of this type fills, or all would tie at 0.
  sortBy(entries, &BoilerData::lv, strength);
  return entries;
}

BoilerList materialsOfKind(int boilerType, int operateType) {
  switch (operateType) {
    case RebirthAndRefineType::CARD:
      return materials(HeroModel::instance()->heroHash().values(), boilerType,
                       &BoilerData::potential);
    case RebirthAndRefineType::EQUIP:
      return materials(EquipModel::getInstance()->equipHash().values(), boilerType,
                       &BoilerData::star);
    case RebirthAndRefineType::TREASURE:
      return materials(TreasureModel::getInstance()->treasureHash().values(), boilerType,
                       &BoilerData::quality);
    default:
      return {};
  }
}

// The price comes from a formula of the star level and of how often the goods were raised: ranks
// for a hero, refinements for the others.
double rebirthCost(int star, int raised) {
  using formula::FormulaUtil;
  return FormulaUtil::getFormlua(FormulaUtil::SAMSARA, {{"n1", star}, {"n2", raised}}).number();
}

// Looks the hero up by id, so the price follows the present rank and not the state when the entry
// was made. A hero who is no longer owned costs 0.
double heroRebirthCost(double id) {
  auto hero = HeroModel::instance()->heroHash().getValue(id);
  auto row = hero ? LocalDataMgr::getCfg<RoleConfig>(hero->base) : nullptr;
  return row ? rebirthCost(row->starLevel, hero->ranks) : 0;
}

double equipRebirthCost(double id) {
  auto piece = EquipModel::getInstance()->equipHash().getValue(id);
  auto row = piece ? LocalDataMgr::getCfg<EquipConfig>(piece->baseId) : nullptr;
  return row ? rebirthCost(row->star, EquipUtil::getRefineTimes(id, row)) : 0;
}

double treasureRebirthCost(double id) {
  auto treasure = TreasureModel::getInstance()->treasureHash().getValue(id);
  auto row = treasure ? LocalDataMgr::getCfg<TreasureConfig>(treasure->baseId) : nullptr;
  if (!row) return 0;
  return rebirthCost(row->star, TreasureUtil::getRefineTimes(treasure->refineAttrs, row->id));
}

}  // namespace

BoilerList BoilerUtil::getListByType(int boilerType, int operateType) {
  // Needed because `materials` takes every type but `REFINE` for a rebirth; an unknown one would
  // otherwise get that list.
  if (boilerType != BoilerType::REFINE && boilerType != BoilerType::REBIRTH) return {};
  BoilerList entries = materialsOfKind(boilerType, operateType);
  for (const auto& entry : entries) {
    entry->boilerType = boilerType;
    entry->operateType = operateType;
  }
  return entries;
}

BoilerList BoilerUtil::getSortListByType(int operateType, int index) {
  BoilerList all = getListByType(BoilerType::REFINE, operateType);
  const bool ofHeroes = operateType == RebirthAndRefineType::CARD;
  // Sorts anew by strength alone, so the level no longer comes first. Equipment goes by quality
  // here, not by star as in the full list.
  sortBy(all, ofHeroes ? &BoilerData::potential : &BoilerData::quality);
  // Widened before the multiplication, so that a large index can't overflow an int. With 14
  // entries, index 1 gives entries 6 to 11, index 2 the last two, and index 3 starts at 18 and
  // gives none.
  const std::ptrdiff_t first = std::ptrdiff_t(index) * MAX;
  if (first < 0 || first >= std::ssize(all)) return {};
  return {all.begin() + first, all.begin() + std::min(first + MAX, std::ssize(all))};
}

double BoilerUtil::calCost(const BoilerData& obj, int operateType) {
  switch (operateType) {
    case RebirthAndRefineType::CARD:
      return heroRebirthCost(obj.id);
    case RebirthAndRefineType::EQUIP:
      return equipRebirthCost(obj.id);
    case RebirthAndRefineType::TREASURE:
      return treasureRebirthCost(obj.id);
    default:
      return 0;
  }
}

std::string BoilerUtil::getNameByType(int operateType) {
  constexpr int KindNames[] = {4505, 4506, 4507};
  // The kinds count from 1 and the array from 0, so kind 2 reads text 4506.
  if (operateType < 1 || operateType > std::ssize(KindNames)) return "";
  return textOf(KindNames[operateType - 1]);
}

}  // namespace game
