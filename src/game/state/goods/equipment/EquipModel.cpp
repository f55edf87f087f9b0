/*
 * Keeps the player's pieces and chip stacks by server id, along with the flags behind the tips
 * about them. Lists from the server either replace the holdings or are merged into them, and
 * listeners are then told through `updateData`. Single records go through the list versions as a
 * merge, so the rules about new pieces and empty stacks lie in one place. Results of strengthening
 * and refining wait here until a screen takes them.
 */
#include "game/state/goods/equipment/EquipModel.h"

#include "game/state/goods/heroes/GearBag.h"
#include "game/state/goods/rules/EquipUtil.h"
#include "game/state/player/PlayerAttributeKeys.h"
#include "game/state/rules/OpenPageUtil.h"
#include "net/commands/EquipCmd.h"

namespace game {

Ref<EquipModel> EquipModel::getInstance() {
  return Managers::models().getInstance<EquipModel>();
}

Ref<UserEquip> EquipModel::getEequipByMainType(int mainType) const {
  // Pieces without a table entry are passed over; among several that match, the first in the map's
  // order is given.
  for (const auto& [id, equip] : _equips._content) {
    const Ref<EquipConfig> cfg = getEquipCfg(equip->baseId);
    if (cfg && cfg->mainType == mainType) return equip;
  }
  return nullptr;
}

int EquipModel::getEquipCount() const {
  return GearBag::count(_equips);
}

int EquipModel::getEquipCountByBaseId(int baseId, bool includSelf, double id,
                                      bool incluHero) const {
  // The lambda gives a flag, so each match adds one. `id` matters only when `includSelf` is false.
  return sumOver(_equips, [&](const UserEquip& equip) {
    return equip.baseId == baseId && (includSelf || equip.id != id) &&
           (incluHero || !isWorn(equip));
  });
}

bool EquipModel::isFull(bool tipViewShow) const {
  const GearBag bag{.sizeKey = PlayerAttributeKeys::EQUIP_BAG_SIZE, .fullText = 10012, .enter = [] {
                      OpenPageUtil::enterEquip();
                    }};
  return bag.isFull(getEquipCount(), tipViewShow);
}

void EquipModel::updateUserEquip(const std::vector<Ref<UserEquip>>& equips, bool refresh,
                                 bool sendUpdate) {
  // Has to run before the clear below: a piece is new if it was not held until now, and after
  // clearing every piece in the list would seem new.
  for (const Ref<UserEquip>& equip : equips) {
    if (!isCMDReq || hasEquipById(equip->id)) continue;
    newEquips.push_back(equip->id);
    equipTip = true;
  }
  if (refresh) _equips.clear();
  for (const Ref<UserEquip>& equip : equips) _equips.put(equip->id, equip);
  if (sendUpdate && !equips.empty()) updateData({UpdateType::UPDATE_USER_EQUIP});
  if (equipTip) updatePop();
}

void EquipModel::updateUserEquip(const Ref<UserEquip>& equip) {
  if (equip) updateUserEquip(std::vector{equip}, false);
}

void EquipModel::deleteEquip(const Ids& ids) {
  for (double id : ids) _equips.remove(id);
  updateData({UpdateType::UPDATE_USER_EQUIP});
}

void EquipModel::resetEquipById(double id) {
  const Ref<UserEquip> equip = getEquip(id);
  if (!equip) return;
  equip->equipLevel = equip->ranks = equip->successRate = 0;
  equip->refineAttrs.clear();
  updateUserEquip(equip);
}

int EquipModel::getChipCountByBaseId(int baseId) const {
  return chipsOfKind(_chips, baseId);
}

int EquipModel::getChipCountById(double id) const {
  return chipsInStack(_chips, id);
}

bool EquipModel::hasCompoundEquip() const {
  return std::ranges::any_of(_chips.values(),
                             [](const auto& chip) { return EquipUtil::canCompound(chip->baseId); });
}

void EquipModel::updateEquipChip(const std::vector<Ref<EquipChip>>& chips, bool dispose,
                                 bool sendUpdate) {
  if (dispose) _chips.clear();
  for (const Ref<EquipChip>& chip : chips) storeChip(chip);
  if (sendUpdate && (dispose || !chips.empty())) updateData({UpdateType::UPDATE_EQUIP_CHIP});
  if (equipTip) updatePop();
}

void EquipModel::updateEquipChip(const Ref<EquipChip>& chip) {
  if (chip) updateEquipChip(std::vector{chip}, false);
}

void EquipModel::storeChip(const Ref<EquipChip>& chip) {
  if (chip->amount <= 0) {
    _chips.remove(chip->id);
    return;
  }
  // Needs the result of `put`, which tells whether the id was held before; asking afterwards would
  // find it in any case.
  const bool isNew = !_chips.put(chip->id, chip);
  const Ref<EquipConfig> cfg = getEquipCfg(chip->baseId);
  // With `chips` at 30, a stack of 29 ends here and one of 30 raises the tip. Only this stack
  // counts, not others of its kind.
  if (cfg && chip->amount < cfg->chips) return;
  equipChipTips = true;
  if (isNew && CmdReqMgr::instance().cmdReqState(EquipCmd::LIST_EQUIP_CHIP)) equipTip = true;
}

void EquipModel::spendChips(double stackId, int count) {
  const Ref<EquipChip> tapped = _chips.getValue(stackId);
  if (!tapped) return;
  // The tapped stack goes first and is used up before the others. A separate list is needed
  // because storing emptied stacks removes them from `_chips`.
  std::vector<Ref<EquipChip>> stacks{tapped};
  for (const auto& [id, chip] : _chips._content) {
    if (chip != tapped && chip->baseId == tapped->baseId) stacks.push_back(chip);
  }
  for (const Ref<EquipChip>& stack : stacks) {
    // For a count of 10 and stacks of 7 and 5, this takes 7 and then 3, leaving 0 and 2. The
    // emptied stack is removed by the update below.
    const int taken = std::min(count, stack->amount);
    stack->amount -= taken;
    count -= taken;
  }
  // Set before the update goes out, so that listeners can already read it.
  compoundChip = tapped;
  updateEquipChip(stacks, false);
}

void EquipModel::saveEquipResult(LevelSteps steps) {
  // The slot is chosen by type, so level steps and refine steps do not overwrite each other; a
  // result not yet taken is replaced.
  std::get<std::optional<LevelSteps>>(_results) = std::move(steps);
}

void EquipModel::saveEquipResult(RefineSteps steps) {
  std::get<std::optional<RefineSteps>>(_results) = std::move(steps);
  updateData({UpdateType::UPDATE_EQUIP_REFINE});
}

void EquipModel::destroy() {
  _equips.clear();
  _chips.clear();
  _results = {};
  compoundChip = nullptr;
  newEquips.clear();
}

}  // namespace game
