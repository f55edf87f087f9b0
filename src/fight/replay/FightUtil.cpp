/*
 * Stateless helpers that the replay's players share. One group reads a report's positions, marks
 * and attributes, another fetches pooled figures and cached animation data for the scene, and the
 * last keeps the chosen speed grade among the player's habits. Missing tables or materials are
 * answered with null, an empty animation or a log line, so a replay can go on without them.
 */
#include "fight/replay/FightUtil.h"

#include "data/ResourceMgr.h"
#include "data/tables/Configs.h"
#include "data/types/HabitType.h"
#include "fight/replay/FightGlobals.h"
#include "fight/replay/figures/FightRole.h"
#include "fight/replay/scene/FightLayoutUtil.h"
#include "game/state/player/HabitMgr.h"
#include "game/state/player/PlayerAttributeKeys.h"
#include "ui/players/AntDataMgr.h"

namespace fight {

int FightUtil::numSurvivor(const FightReport& report, int troop) {
  return static_cast<int>(std::ranges::count_if(report.finalResults, [&](const auto& result) {
    return result->hp > 0 && (troop == TroopType::ALL || troop == troopByPos(result->position));
  }));
}

// The attribute holds the new HP itself and not a difference: with 100 HP now and a value of 70
// the result is -30. The first HP entry decides. The value is widened before the subtraction,
// which so cannot overflow an int.
std::int64_t FightUtil::getDamage(int currentHp, const Attributes& attrChanges) {
  for (const Ref<AttributeVO>& attribute : attrChanges) {
    if (attribute->key == PlayerAttributeKeys::HP)
      return std::int64_t{attribute->value} - currentHp;
  }
  // The same 0 comes from an entry that equals the current HP, so callers cannot tell the two
  // cases apart.
  return 0;
}

Ref<SkillConfig> FightUtil::counterSkill() {
  // Found in two steps: the constant's value is the id of the skill. Null if either is missing.
  const auto constant = LocalDataMgr::getCfg<KeyConfig>(FightConst::COUNTER_EFFECT_KEY);
  return constant ? LocalDataMgr::getCfg<SkillConfig>(constant->val) : nullptr;
}

std::vector<int> FightUtil::getTriggleStates(int stateMark) {
  std::vector<int> states;
  // Relies on the states being numbered without gaps from DODGE to RESTRAINED; one numbered
  // outside that range would not be listed.
  for (int state = EffectState::DODGE; state <= EffectState::RESTRAINED; ++state) {
    if (hasState(stateMark, state)) states.push_back(state);
  }
  return states;
}

Ref<FightRole> FightUtil::instanceRole(const Ref<FightUnit>& unitVo) {
  const int troop = troopByPos(unitVo->position);
  const bool defends = troop == TroopType::DFEN;
  // Defenders' positions lie above the offset, so they are brought back to slots from 1: offset +
  // 1 becomes slot 1.
  const Point slot =
      defends ? FightLayoutUtil::getDfenPoint(unitVo->position - FightConst::TROOP_DFEN_OFFSET)
              : FightLayoutUtil::getChllgPoint(unitVo->position);
  Ref<FightRole> role = FightRolePoolVar.getIns();
  // Set for attackers too, so that a reused figure does not keep the setting of its last unit.
  role->setRuleScaleAble(!defends || !hasState(unitVo->status, FightUnitStatus::ZOOM));
  role->init(unitVo, troop, slot.x, slot.y);
  return role;
}

void FightUtil::initAntRes(SequenceAnt& ant, const std::string& space, int id) {
  const Ref<AntData> antData = AntDataMgr::instance().getAntData(space, id);
  if (!antData) {
    reportMissing("animation", space + " " + std::to_string(id));
    return ant.update(nullptr, {});
  }
  SequenceAnt::MaterialPool materials;
  for (const auto& [layer, name] : antData->materials) {
    const std::string path = AntDataMgr::instance().getMateralPath(name);
    // A material that is not there is logged and left out, and the animation still gets the
    // others.
    if (auto material = Managers::resources().getResource(path).as<AntMaterialDataSet>()) {
      materials.put(name, material);
    } else {
      Console::print("特效资源被清理：", path, "。空间：", space, " ID：", id);
    }
  }
  ant.update(antData, std::move(materials));
}

int FightUtil::savedQuick() {
  // A stored value below 1 reads as grade 1, because `FightMgr::quick` takes 0 as a request for
  // the next grade.
  return std::max(HabitMgr::instance().getHabitById(HabitType::FIGHT_SPEED).integer(), 1);
}

void FightUtil::saveQuick(int quickGrade) {
  // Compares with the stored value and not with `savedQuick`, so choosing grade 1 over a stored 0
  // is still written.
  if (HabitMgr::instance().getHabitById(HabitType::FIGHT_SPEED).integer() != quickGrade)
    HabitMgr::instance().setHabitById(HabitType::FIGHT_SPEED, quickGrade);
}

}  // namespace fight
