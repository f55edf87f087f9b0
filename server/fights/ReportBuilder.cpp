/*
 * Keeps the HP of all fighters during a fight and writes the fight down as a FightReport. The
 * constructor and aid() place fighters; act() or teamSkill() then opens an entry, and the calls
 * after it add blows, cures, buffs and anger to that entry until the next one is opened. HP
 * changes go through changeHp(), so the report and the tally agree. finish() adds the survivors
 * and hands the report over.
 */
#include "server/fights/ReportBuilder.h"

#include "data/tables/Configs.h"
#include "fight/replay/FightUtil.h"
#include "server/Goods.h"

namespace server {
namespace {

/// A new entry at the end of a list.
template <class T>
T& appended(std::vector<Ref<T>>& list) {
  // Refers to the object and not to its place in the list, so _action and _teamSkill stay valid
  // while the lists grow.
  return *list.emplace_back(make<T>());
}

// A template because blows, cures and talents have types of their own with these same three
// fields.
template <class Hit>
void describeHit(Hit& hit, int index, int state, Attributes attrChanges) {
  hit.index = index;
  hit.state = state;
  hit.attrChanges = std::move(attrChanges);
}

}  // namespace

ReportBuilder::ReportBuilder(const Troop& attack, const Troop& defense, int background) {
  _report->background = background;
  _report->attackTroop = place(TroopType::CHLLG, attack);
  _report->defenseTroop = place(TroopType::DFEN, defense);
  _report->attackFightingCapacity = powerOf(attack);
  _report->defenseFightingCapacity = powerOf(defense);
}

std::vector<Ref<FightUnit>> ReportBuilder::place(int troop, const Troop& fighters) {
  std::vector<Ref<FightUnit>> units;
  for (const Fighter& fighter : fighters) {
    const auto role = LocalDataMgr::getCfg<RoleConfig>(fighter.baseId);
    // A fighter may come in wounded. One with no HP left is listed in the report but never counts
    // as living.
    const int hp = std::max(fighter.totals.hp - fighter.lostHp, 0);
    FightUnit& unit = appended(units);
    unit.baseId = fighter.baseId;
    unit.name = fighter.name;
    // The defenders' slots are shifted by an offset, so one number tells both troop and slot.
    unit.position = fighter.slot + troop * fight::FightConst::TROOP_DFEN_OFFSET;
    unit.status = fighter.status;
    unit.wuxing = role ? role->job : 0;
    unit.attrs = {attributeOf(Keys::MAX_HP, fighter.totals.hp), attributeOf(Keys::HP, hp),
                  attributeOf(Keys::POWER, STARTING_ANGER)};
    // A fighter placed on a position already in use takes over its entry in the tally.
    _units[unit.position] = {fighter, hp};
  }
  return units;
}

ReportBuilder& ReportBuilder::gauge(int troop, int wuxing, int full) {
  const bool attacks = troop == TroopType::CHLLG;
  // One bit for each troop: troop 0 sets 1, troop 1 sets 2, and both together make 3.
  _report->wuxingStatus |= 1 << troop;
  (attacks ? _report->attackWuxing : _report->defenseWuxing) = wuxing;
  (attacks ? _report->maxAttackTeamPower : _report->maxDefenseTeamPower) = full;
  return *this;
}

ReportBuilder& ReportBuilder::power(int troop, int value) {
  _power[troop] = value;
  notePower();
  return *this;
}

// Writes both gauges into the open entry. It runs when an entry is opened and again at each
// change, so the entry ends with the latest values. Before the first entry there is nothing to
// write to.
void ReportBuilder::notePower() {
  const auto note = [this](auto& attack) {
    attack.attackTeamPower = _power[TroopType::CHLLG];
    attack.defenseTeamPower = _power[TroopType::DFEN];
  };
  if (_action) note(*_action);
  if (_teamSkill) note(*_teamSkill);
}

ReportBuilder& ReportBuilder::newRound() {
  appended(_report->roundInfos);
  return *this;
}

ReportBuilder& ReportBuilder::aid(int troop, const Troop& fighters) {
  ForeignAidInfo& aid = appended(_report->foreignAidInfos);
  // The number of actions and team skills so far tells when the aid arrives.
  aid.attacks = _attacks;
  aid.troop = place(troop, fighters);
  for (const Ref<FightUnit>& unit : aid.troop) {
    unit->status = fight::FightUtil::setState(unit->status, fight::FightUnitStatus::FOREIGN_AID, 1);
  }
  return *this;
}

ReportBuilder& ReportBuilder::act(int position, int skillId) {
  if (_report->roundInfos.empty()) newRound();
  // Only one kind of entry is open at a time; hit() goes by which of the two pointers is set.
  _teamSkill = nullptr;
  _action = &appended(_report->roundInfos.back()->fightInfos);
  _action->index = position;
  _action->skillId = skillId;
  ++_attacks;
  notePower();
  return *this;
}

ReportBuilder& ReportBuilder::teamSkill(int position, int skillId) {
  if (_report->roundInfos.empty()) newRound();
  _action = nullptr;
  _teamSkill = &appended(_report->teamSkillInfos);
  _teamSkill->index = position;
  _teamSkill->skillId = skillId;
  // Team skills are listed for the whole fight and not by round, so this number gives their place.
  // After three actions it is 3, and the count goes on to 4.
  _teamSkill->attacks = _attacks++;
  notePower();
  return *this;
}

// Writes to the entry that act() opened, so act() must come first.
ReportBuilder& ReportBuilder::tick(int buffId, int damage, int roundsLeft, int state) {
  if (hp(_action->index) == 0) return *this;
  SkillBufferInfo& buff = appended(_action->prefixBuffers);
  buff.bufferId = buffId;
  buff.state = state;
  buff.rounds = roundsLeft;
  buff.attrChanges = changeHp(_action->index, -damage);
  // Whoever dies of the ailment uses no skill in this action.
  if (hp(_action->index) == 0) _action->skillId = 0;
  return *this;
}

ReportBuilder& ReportBuilder::hit(int target, int damage, int state) {
  const int before = hp(target);
  if (before == 0) return *this;
  if (_action) {
    describeHit(appended(_action->damageInfos), target, state, changeHp(target, -damage));
  } else {
    describeHit(appended(_teamSkill->damageInfos), target, state, changeHp(target, -damage));
  }
  // Counts the HP really lost: a blow of 100 against 30 HP adds 30. Damage from ailments and
  // counterblows is not included.
  if (fight::FightUtil::troopByPos(target) == TroopType::DFEN)
    _report->attackTotalDamage += before - hp(target);
  return *this;
}

// Belongs to the latest blow of the action and adds its mark to the state already there, such as a
// block. Nothing happens if either fighter has fallen.
ReportBuilder& ReportBuilder::counter(int damage) {
  if (!_action || _action->damageInfos.empty()) return *this;
  SkillDamageInfo& hit = *_action->damageInfos.back();
  if (hp(hit.index) == 0 || hp(_action->index) == 0) return *this;
  hit.state |= EffectState::mark(EffectState::FIGHT_BACK);
  hit.fightBackAttrChanges = changeHp(_action->index, -damage);
  return *this;
}

ReportBuilder& ReportBuilder::cure(int target, int amount) {
  if (hp(target) == 0) return *this;
  describeHit(appended(_action->effectInfos), target, EffectState::mark(EffectState::CURE),
              changeHp(target, amount));
  return *this;
}

// Only notes that the buff was laid on; its damage comes later through tick().
ReportBuilder& ReportBuilder::buff(int target, int buffId, int effectId) {
  if (hp(target) == 0) return *this;
  SkillEffectInfo& effect = appended(_action->effectInfos);
  effect.index = target;
  SkillBuffer& buff = appended(effect.buffers);
  buff.bufferId = buffId;
  buff.effectId = effectId;
  return *this;
}

ReportBuilder& ReportBuilder::talent(int target, int hpChange) {
  if (hp(target) == 0) return *this;
  GeniusEffectInfo& effect = appended(_action->geniusEffectInfos);
  // The index is the one who acts and targetIndex the one whose HP changes. A loss of HP goes
  // without the mark of a cure.
  describeHit(effect, _action->index, hpChange > 0 ? EffectState::mark(EffectState::CURE) : 0,
              changeHp(target, hpChange));
  effect.targetIndex = target;
  return *this;
}

ReportBuilder& ReportBuilder::anger(int value) {
  if (hp(_action->index) > 0) _action->attrChanges = {attributeOf(Keys::POWER, value)};
  return *this;
}

Ref<FightReport> ReportBuilder::finish(bool win) {
  _report->win = win;
  // Cleared first, so that a second call does not list the survivors twice.
  _report->finalResults.clear();
  for (const auto& [position, unit] : _units) {
    if (unit.hp == 0) continue;
    FightUnitRemainHP& result = appended(_report->finalResults);
    result.position = position;
    result.hp = unit.hp;
  }
  return _report;
}

Attributes ReportBuilder::changeHp(int position, int change) {
  Unit& unit = _units.at(position);
  // Adds in 64 bits, so a huge blow or cure cannot overflow, and keeps the result between 0 and
  // the full HP: 30 of 100 becomes 0 after -50 and 100 after +200. The attribute returned holds
  // the new HP, not the change.
  unit.hp = static_cast<int>(
      std::clamp<std::int64_t>(std::int64_t{unit.hp} + change, 0, unit.fighter.totals.hp));
  return {attributeOf(Keys::HP, unit.hp)};
}

int ReportBuilder::hp(int position) const {
  const auto unit = _units.find(position);
  // An unknown position counts as fallen, so callers may ask about empty places.
  return unit == _units.end() ? 0 : unit->second.hp;
}

std::vector<int> ReportBuilder::living(int troop) const {
  std::vector<int> positions;
  for (const auto& [position, unit] : _units) {
    if (unit.hp > 0 && fight::FightUtil::troopByPos(position) == troop)
      positions.push_back(position);
  }
  return positions;
}

}  // namespace server
