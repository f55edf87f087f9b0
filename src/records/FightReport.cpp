/*
 * Ties the structs of a replayed battle to dotted class names, and each member to a field name and
 * a wire kind. The data is a tree: a report holds rounds, a round holds actions, and an action
 * holds its damages, effects and buffs, down to lists of attributes. Every Wire::Record field here
 * is bound to a vector of Ref, so the kind of the nested record shows only in the member's type.
 * The attribute lists hold AttributeVO, which registerGoods describes.
 */
#include "records/FightReport.h"

#include "records/Register.h"

namespace records {

using runtime::describe;
using runtime::Wire;

// The compiler checks the member pointers but not the strings beside them. Renaming a member
// breaks the build here and leaves its string as it was, while a mistyped string still compiles,
// so compare each pair by eye after a change.
void registerFightReport() {
  describe<FightUnit>("com.dat.vo.FightUnit")
      .field("baseId", &FightUnit::baseId, Wire::Short)
      .field("name", &FightUnit::name, Wire::String)
      .field("position", &FightUnit::position, Wire::Byte)
      .field("status", &FightUnit::status, Wire::Byte)
      .field("wuxing", &FightUnit::wuxing, Wire::Byte)
      .field("attrs", &FightUnit::attrs, Wire::Record);
  // The state here is a set of EffectState flags and goes as Short, while the status of FightUnit
  // holds FightUnitStatus flags and goes as Byte. The two sets must not be tested with each
  // other's constants.
  describe<SkillBufferInfo>("com.dat.vo.SkillBufferInfo")
      .field("bufferId", &SkillBufferInfo::bufferId, Wire::Byte)
      .field("state", &SkillBufferInfo::state, Wire::Short)
      .field("rounds", &SkillBufferInfo::rounds, Wire::Byte)
      .field("attrChanges", &SkillBufferInfo::attrChanges, Wire::Record);
  // The two attribute lists belong to different units. If the unit at place 2 hits the one at
  // place 53, index is 53, attrChanges holds the new values of 53, and fightBackAttrChanges those
  // of 2, whose place stands only in the enclosing FightInfo.
  describe<SkillDamageInfo>("com.dat.vo.SkillDamageInfo")
      .field("index", &SkillDamageInfo::index, Wire::Byte)
      .field("state", &SkillDamageInfo::state, Wire::Short)
      .field("attrChanges", &SkillDamageInfo::attrChanges, Wire::Record)
      .field("fightBackAttrChanges", &SkillDamageInfo::fightBackAttrChanges, Wire::Record);
  // Carries no place of its own: the unit that gets the buff is the index of the SkillEffectInfo
  // that holds it.
  describe<SkillBuffer>("com.dat.vo.SkillBuffer")
      .field("bufferId", &SkillBuffer::bufferId, Wire::Byte)
      .field("effectId", &SkillBuffer::effectId, Wire::Short);
  describe<SkillEffectInfo>("com.dat.vo.SkillEffectInfo")
      .field("index", &SkillEffectInfo::index, Wire::Byte)
      .field("state", &SkillEffectInfo::state, Wire::Short)
      .field("buffers", &SkillEffectInfo::buffers, Wire::Record)
      .field("attrChanges", &SkillEffectInfo::attrChanges, Wire::Record);
  // Has the same two members as SkillBuffer but is a separate C++ type with its own class name, so
  // a list of one can't be handed to code that takes a list of the other.
  describe<GeniusBuffer>("com.dat.vo.GeniusBuffer")
      .field("bufferId", &GeniusBuffer::bufferId, Wire::Byte)
      .field("effectId", &GeniusBuffer::effectId, Wire::Short);
  // Here index is the owner of the talent, whereas in SkillEffectInfo it is the unit affected.
  // Code that handles both must not read index the same way.
  describe<GeniusEffectInfo>("com.dat.vo.GeniusEffectInfo")
      .field("index", &GeniusEffectInfo::index, Wire::Byte)
      .field("targetIndex", &GeniusEffectInfo::targetIndex, Wire::Byte)
      .field("state", &GeniusEffectInfo::state, Wire::Short)
      .field("buffers", &GeniusEffectInfo::buffers, Wire::Record)
      .field("attrChanges", &GeniusEffectInfo::attrChanges, Wire::Record);
  // The team powers are levels, not gains: 30 after one action and 50 after the next means that
  // the gauge rose by 20, and the replay has to set 50 rather than add it.
  describe<FightInfo>("com.dat.vo.FightInfo")
      .field("index", &FightInfo::index, Wire::Byte)
      .field("skillId", &FightInfo::skillId, Wire::Short)
      .field("prefixBuffers", &FightInfo::prefixBuffers, Wire::Record)
      .field("damageInfos", &FightInfo::damageInfos, Wire::Record)
      .field("effectInfos", &FightInfo::effectInfos, Wire::Record)
      .field("attrChanges", &FightInfo::attrChanges, Wire::Record)
      .field("geniusEffectInfos", &FightInfo::geniusEffectInfos, Wire::Record)
      .field("attackTeamPower", &FightInfo::attackTeamPower, Wire::Int)
      .field("defenseTeamPower", &FightInfo::defenseTeamPower, Wire::Int);
  describe<RoundInfo>("com.dat.vo.RoundInfo")
      .field("fightInfos", &RoundInfo::fightInfos, Wire::Record);
  // The count in attacks runs on across rounds, and no round number goes with it. With six actions
  // in each round and no team skills, a count of 8 falls in the second round.
  describe<ForeignAidInfo>("com.dat.vo.ForeignAidInfo")
      .field("attacks", &ForeignAidInfo::attacks, Wire::Short)
      .field("troop", &ForeignAidInfo::troop, Wire::Record);
  // Unlike SkillDamageInfo it has no list for a strike back, so a team skill changes the
  // attributes of the units hit and reports none for its leader.
  describe<TeamSkillDamageInfo>("com.dat.vo.TeamSkillDamageInfo")
      .field("index", &TeamSkillDamageInfo::index, Wire::Byte)
      .field("state", &TeamSkillDamageInfo::state, Wire::Short)
      .field("attrChanges", &TeamSkillDamageInfo::attrChanges, Wire::Record);
  describe<TeamSkillInfo>("com.dat.vo.TeamSkillInfo")
      .field("attacks", &TeamSkillInfo::attacks, Wire::Short)
      .field("index", &TeamSkillInfo::index, Wire::Byte)
      .field("skillId", &TeamSkillInfo::skillId, Wire::Short)
      .field("damageInfos", &TeamSkillInfo::damageInfos, Wire::Record)
      .field("attackTeamPower", &TeamSkillInfo::attackTeamPower, Wire::Int)
      .field("defenseTeamPower", &TeamSkillInfo::defenseTeamPower, Wire::Int);
  // A unit's absence is information too: if only places 1 and 52 are listed, all the others have
  // died, so a reader must not take a missing place for an unchanged unit.
  describe<FightUnitRemainHP>("com.dat.vo.FightUnitRemainHP")
      .field("position", &FightUnitRemainHP::position, Wire::Byte)
      .field("hp", &FightUnitRemainHP::hp, Wire::Int);
  // Aids and team skills lie beside roundInfos, not inside it, and have to be merged into the
  // actions by their attacks count. The wuxingStatus flags combine: 1 | 2 = 3 means that both
  // troops have a gauge.
  describe<FightReport>("com.dat.vo.FightReport")
      .field("version", &FightReport::version, Wire::Byte)
      .field("background", &FightReport::background, Wire::Short)
      .field("attackTroop", &FightReport::attackTroop, Wire::Record)
      .field("attackFightingCapacity", &FightReport::attackFightingCapacity, Wire::Int)
      .field("defenseTroop", &FightReport::defenseTroop, Wire::Record)
      .field("defenseFightingCapacity", &FightReport::defenseFightingCapacity, Wire::Int)
      .field("roundInfos", &FightReport::roundInfos, Wire::Record)
      .field("foreignAidInfos", &FightReport::foreignAidInfos, Wire::Record)
      .field("wuxingStatus", &FightReport::wuxingStatus, Wire::Byte)
      .field("attackWuxing", &FightReport::attackWuxing, Wire::Byte)
      .field("defenseWuxing", &FightReport::defenseWuxing, Wire::Byte)
      .field("maxAttackTeamPower", &FightReport::maxAttackTeamPower, Wire::Int)
      .field("maxDefenseTeamPower", &FightReport::maxDefenseTeamPower, Wire::Int)
      .field("teamSkillInfos", &FightReport::teamSkillInfos, Wire::Record)
      .field("attackTotalDamage", &FightReport::attackTotalDamage, Wire::Int)
      .field("finalResults", &FightReport::finalResults, Wire::Record)
      .field("win", &FightReport::win, Wire::Boolean);
}

}  // namespace records
