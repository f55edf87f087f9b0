/*
 * Works out the refinement of one piece from its record and two config rows. Success count, price
 * and values are derived on each call from the record's attribute text, so once apply() has
 * rewritten that text, the others follow without further updates.
 */
#include "features/equipment/growth/EquipRefining.h"

#include "game/state/goods/GoodsTypes.h"
#include "game/state/player/PlayerAttributeKeys.h"

namespace features::equipment {

EquipRefining::EquipRefining(Ref<UserEquip> piece)
    : _piece(std::move(piece)),
      _row(LocalDataMgr::getCfg<EquipConfig>(_piece->baseId)),
      _rate(EquipUtil::getRefineRateCfg(_row)) {}

// A key that is absent gives 0, as on a piece never refined; of duplicates the last one counts.
int EquipRefining::stored(int key) const {
  int value = 0;
  for (const Property& entry : parseProperties(_piece->refineAttrs)) {
    if (entry.key == key) value = entry.value;
  }
  return value;
}

// Successes are not stored but divided out of the damage: 30 at 10 a success makes 3. The guard
// also keeps a step of 0 from being a divisor.
int EquipRefining::count() const {
  if (!_row || _row->addHarmLimit <= 0) return 0;
  return stored(PlayerAttributeKeys::FINAL_DAMAGE) / _row->addHarmLimit;
}

std::array<EquipRefining::Stat, 2> EquipRefining::stats() const {
  if (!_row) return {};
  auto stat = [this](int key, int step, int limit) {
    return Stat{key, std::min(stored(key), limit), step, limit};
  };
  return {stat(PlayerAttributeKeys::FINAL_DAMAGE, _row->addHarmLimit, _row->harmLimit),
          stat(PlayerAttributeKeys::FINAL_REDUCE_DAMAGE, _row->addImmuneLimit, _row->immuneLimit)};
}

EquipRefining::Price EquipRefining::price(int mode) const {
  if (!_rate) return {};
  auto of = [&](int ordinary, int medium, int advanced) {
    // The price grows with each success: a base of 50 costs 50 at first and 200 after three. A
    // mode outside the three makes at() throw.
    return std::array{ordinary, medium, advanced}.at(mode - RefineType::ORDINARY) * (count() + 1);
  };
  return {of(_rate->refineGold1, _rate->refineGold2, _rate->refineGold3),
          of(_rate->refineSilver1, _rate->refineSilver2, _rate->refineSilver3),
          of(_rate->refineStone1, _rate->refineStone2, _rate->refineStone3)};
}

// Progress is stored even when the attempt raised nothing. On a raise, values of 20 and 5 with
// steps of 10 and 5 are written as 30 and 10, in key_value entries joined by "|".
AttributeSum EquipRefining::apply(const RefineResult& attempt) {
  _piece->successRate = attempt.progress;
  if (!attempt.raised) return {};
  AttributeSum gains;
  std::string entries;
  for (const Stat& stat : stats()) {
    if (stat.step == 0) continue;
    gains[stat.key] = stat.step;
    entries += (entries.empty() ? "" : "|") + std::to_string(stat.key) + "_" +
               std::to_string(stat.now + stat.step);
  }
  if (!entries.empty()) _piece->refineAttrs = entries;
  return gains;
}

}  // namespace features::equipment
