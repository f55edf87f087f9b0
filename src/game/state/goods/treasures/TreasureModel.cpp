/*
 * Holds the player's treasures, their chips, the treasures chosen as food and the results of
 * refining, each in a map by id or command. Changes go through the update and delete methods,
 * which raise the topics that screens listen to. Both forms of `updateTreasure` end in `store`,
 * which decides whether a treasure is new. That works only once `isCMDReq` is set, after the first
 * list has been stored.
 */
#include "game/state/goods/treasures/TreasureModel.h"

#include "game/state/goods/heroes/GearBag.h"
#include "game/state/player/PlayerAttributeKeys.h"
#include "game/state/rules/OpenPageUtil.h"

namespace game {

Ref<TreasureModel> TreasureModel::getInstance() {
  return Managers::models().getInstance<TreasureModel>();
}

int TreasureModel::getTreasureCountByBaseId(int baseId, bool includeHero) const {
  return sumOver(_treasures, [&](const Treasure& treasure) {
    return treasure.baseId == baseId && (includeHero || !isWorn(treasure));
  });
}

int TreasureModel::getTreasureCount() const {
  return GearBag::count(_treasures);
}

bool TreasureModel::isFull(bool tipViewShow) const {
  const GearBag bag{.sizeKey = PlayerAttributeKeys::TREASURE_BAG_SIZE,
                    .fullText = 7007,
                    .enter = [] { OpenPageUtil::enterTreasure(); }};
  return bag.isFull(getTreasureCount(), tipViewShow);
}

void TreasureModel::updateTreasure(const Treasures& treasures, bool refresh, bool sendUpdate) {
  // New ids are noted before `clear`, since afterwards none would be found and a full list would
  // note every treasure. With 1 and 2 held and a list of 2 and 3, only 3 is noted; with `refresh`,
  // 1 then drops out.
  for (const Ref<Treasure>& treasure : treasures) {
    if (isCMDReq && !hasTreasureById(treasure->id)) newTreasures.push_back(treasure->id);
  }
  if (refresh) _treasures.clear();
  for (const Ref<Treasure>& treasure : treasures) store(treasure);
  if (sendUpdate) updateData({UpdateType::UPDATE_TREASURE_LIST});
  // Does not depend on `sendUpdate`, and is raised again by later updates for as long as the flag
  // stays set.
  if (treasureTips) updatePop();
}

void TreasureModel::updateTreasure(const Ref<Treasure>& treasure) {
  // A null treasure, as from an answer without one, stores nothing and raises no list topic.
  if (treasure) {
    store(treasure);
    updateData({UpdateType::UPDATE_TREASURE_LIST});
  }
  if (treasureTips) updatePop();
}

void TreasureModel::store(const Ref<Treasure>& treasure) {
  // `put` hands back what stood under the id before, so an empty return means that the id was not
  // held.
  const bool isNew = !_treasures.put(treasure->id, treasure);
  if (isNew && isCMDReq) treasureTips = true;
}

void TreasureModel::deleteTreasure(const Ids& ids) {
  for (double id : ids) _treasures.remove(id);
  updateData({UpdateType::UPDATE_USER_EQUIP});
}

void TreasureModel::resetTreasureById(double id) {
  const Ref<Treasure> treasure = getTreasure(id);
  if (!treasure) return;
  // Only the growth goes: the base id and the wearer stay as they are. The same record is stored
  // again so that the list's topic is raised.
  treasure->exp = treasure->level = 0;
  treasure->refineAttrs.clear();
  updateTreasure(treasure);
}

int TreasureModel::getChipCountByBaseId(int baseId) const {
  return chipsOfKind(_chips, baseId);
}

int TreasureModel::getChipCountById(double id) const {
  return chipsInStack(_chips, id);
}

void TreasureModel::updateTreasureChip(const Chips& chips, bool dispose, bool sendUpdate) {
  // Without `dispose`, stacks that the list does not name keep their amounts, which
  // `addTreasureChip` relies on.
  if (dispose) _chips.clear();
  for (const Ref<TreasureChip>& chip : chips)
    _chips.put(chip->id, chip->amount > 0 ? chip : nullptr);
  if (sendUpdate) updateData({UpdateType::UPDATE_TREASURE_CHIP_LIST});
}

void TreasureModel::deleteChip(const Ids& ids) {
  for (double id : ids) _chips.remove(id);
  if (!ids.empty()) updateData({UpdateType::UPDATE_TREASURE_CHIP_LIST});
}

void TreasureModel::updateChipCompound(int treasureBaseId) {
  for (const Ref<TreasureChip>& chip : _chips.values()) {
    const Ref<TreasureChipConfig> kind = LocalDataMgr::getCfg<TreasureChipConfig>(chip->baseId);
    if (!kind || kind->treasureId != treasureBaseId) continue;
    // A stack of 3 goes down to 2, while a stack of 1 reaches 0 and is removed. No topic is raised
    // here; the caller does that with `updateCompoundChip`.
    if (--chip->amount <= 0) _chips.remove(chip->id);
  }
}

void TreasureModel::updateStrengthTreasure(const Ref<Treasure>& treasure) {
  if (treasure) _food.put(treasure->id, treasure);
  updateData({UpdateType::UPDATE_TREASURE_STRENGTH_SELECT});
}

void TreasureModel::updateStrengthTreasure(const Treasures& treasures) {
  clearStrengthTreasure(true);
  for (const Ref<Treasure>& treasure : treasures) _food.put(treasure->id, treasure);
}

void TreasureModel::deleteStrengthTreasure(const Treasures& treasures) {
  for (const Ref<Treasure>& treasure : treasures) _food.remove(treasure->id);
  updateData({UpdateType::UPDATE_TREASURE_STRENGTH_SELECT});
}

void TreasureModel::clearStrengthTreasure(bool update) {
  _food.clear();
  if (update) updateData({UpdateType::UPDATE_TREASURE_STRENGTH_SELECT});
}

void TreasureModel::saveRefineSult(int cmd, int value) {
  _refineResults.put(cmd, value);
  // A result of 0 is stored too, but wakes no screen.
  if (value != 0) updateData({UpdateType::UPDATE_TREASURE_REFINE_RESULT});
}

void TreasureModel::destroy() {
  _treasures.clear();
  _food.clear();
  _chips.clear();
  _refineResults.clear();
  newTreasures.clear();
}

}  // namespace game
