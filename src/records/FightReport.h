#pragma once

#include "records/Goods.h"

/// A battle as the server fought it; the client only replays it.
///
/// Places: 1 to 6 are the attacking troop's, 51 to 56 the defending troop's. `state` fields are
/// sets of `EffectState` flags. Attribute lists hold new values, and the replay reads three keys of
/// them: 100 (maximum HP), 101 (HP) and 118 (anger). `attacks` is the running count of actions and
/// team skills, from 0, at which an aid or a team skill comes in.
namespace records {

using Attributes = std::vector<Ref<AttributeVO>>;

struct FightUnit : Counted {
  int baseId = 0;  ///< of `RoleConfig`
  std::string name;
  int position = 0;
  int status = 0;  ///< flags of `FightUnitStatus`
  int wuxing = 0;  ///< its element
  Attributes attrs;
};

/// A buff that acts on a unit before the unit acts.
struct SkillBufferInfo : Counted {
  int bufferId = 0;
  int state = 0;
  int rounds = 0;  ///< how long it still lasts; 0 and less take it off
  Attributes attrChanges;
};

struct SkillDamageInfo : Counted {
  int index = 0;  ///< place of the unit hit
  int state = 0;
  Attributes attrChanges;
  Attributes fightBackAttrChanges;  ///< of the acting unit, when the unit hit strikes back
};

/// A buff put on a unit.
struct SkillBuffer : Counted {
  int bufferId = 0;
  int effectId = 0;  ///< its animation, 0 for none
};

struct SkillEffectInfo : Counted {
  int index = 0;  ///< place of the unit affected
  int state = 0;
  std::vector<Ref<SkillBuffer>> buffers;
  Attributes attrChanges;
};

/// A buff put on a unit by a talent.
struct GeniusBuffer : Counted {
  int bufferId = 0;
  int effectId = 0;  ///< its animation, 0 for none
};

struct GeniusEffectInfo : Counted {
  int index = 0;  ///< place of the unit whose talent it is
  int targetIndex = 0;
  int state = 0;
  std::vector<Ref<GeniusBuffer>> buffers;
  Attributes attrChanges;
};

/// One action of one unit.
struct FightInfo : Counted {
  int index = 0;    ///< place of the acting unit
  int skillId = 0;  ///< 0 when only the effects and the new values take place
  std::vector<Ref<SkillBufferInfo>> prefixBuffers;
  std::vector<Ref<SkillDamageInfo>> damageInfos;
  std::vector<Ref<SkillEffectInfo>> effectInfos;
  Attributes attrChanges;  ///< of the acting unit
  std::vector<Ref<GeniusEffectInfo>> geniusEffectInfos;
  int attackTeamPower = 0;  ///< both troops' gauges after the action
  int defenseTeamPower = 0;
};

struct RoundInfo : Counted {
  std::vector<Ref<FightInfo>> fightInfos;
};

/// Units that join one troop during the fight.
struct ForeignAidInfo : Counted {
  int attacks = 0;
  std::vector<Ref<FightUnit>> troop;
};

struct TeamSkillDamageInfo : Counted {
  int index = 0;  ///< place of the unit hit
  int state = 0;
  Attributes attrChanges;
};

struct TeamSkillInfo : Counted {
  int attacks = 0;
  int index = 0;  ///< place of the unit that leads it
  int skillId = 0;
  std::vector<Ref<TeamSkillDamageInfo>> damageInfos;
  int attackTeamPower = 0;  ///< both troops' gauges after it
  int defenseTeamPower = 0;
};

struct FightUnitRemainHP : Counted {
  int position = 0;
  int hp = 0;
};

struct FightReport : Counted {
  int version = 0;
  int background = 0;
  std::vector<Ref<FightUnit>> attackTroop;
  int attackFightingCapacity = 0;
  std::vector<Ref<FightUnit>> defenseTroop;
  int defenseFightingCapacity = 0;
  std::vector<Ref<RoundInfo>> roundInfos;
  std::vector<Ref<ForeignAidInfo>> foreignAidInfos;
  int wuxingStatus = 0;  ///< who has a team gauge: flag 1 the attacking troop, flag 2 the other
  int attackWuxing = 0;  ///< the gauge's element, 1 to 5
  int defenseWuxing = 0;
  int maxAttackTeamPower = 0;
  int maxDefenseTeamPower = 0;
  std::vector<Ref<TeamSkillInfo>> teamSkillInfos;
  int attackTotalDamage = 0;
  std::vector<Ref<FightUnitRemainHP>> finalResults;  ///< units that are missing are dead
  bool win = false;                                  ///< for the attacking troop
};

}  // namespace records
