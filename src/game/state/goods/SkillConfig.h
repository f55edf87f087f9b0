#pragma once

#include "game/Words.h"

namespace game {

struct SkillType {
  static constexpr int COMMON = 1;
  static constexpr int ANGER = 2;
};

struct SkillDamageType {
  static constexpr int PHYSICS = 1;
  static constexpr int MAGIC = 2;
  static constexpr int CURE = 3;
};

/// A skill. Its name is in the `RoleConfig` of the hero who has it.
struct SkillConfig : Counted {
  int id = 0;
  int type = 0;        ///< of `SkillType`
  int damageType = 0;  ///< of `SkillDamageType`
  int targetType = 0;  ///< this and the next three are for the server alone
  int damagePercent = 0;
  std::string effects;
  int randAmount = 0;
  int playId = 0;    ///< of `PlaySkillConfig`
  std::string desc;  ///< may be html
};

/// How a skill is shown in a fight. Actions are frame tweens; an effect of 0 is none.
struct PlaySkillConfig : Counted {
  int id = 0;          ///< also of its animation in the space "attack", and of its name's picture
  int walkAction = 0;  ///< of `WalkActionType`
  int chargeActionId = 0;   ///< its trigger frame starts the attack
  int chargeEffectId = 0;   ///< in the space "ready"
  int skillEffectType = 0;  ///< of `SkillEffectType`
  int gethitActionId = 0;   ///< 0: the target recoils
  int gethitEffectId = 0;   ///< in the space "beattack"
  int blockEffectId = 0;    ///< in the space "defence"
  std::string triggles;     ///< the blows: entries of frame_weight
  int flySpeed = 0;         ///< pixels a frame
  int shake = 0;            ///< whether the scene shakes at each hit
  int turn = 0;             ///< whether the effect is turned round for the other side
  int soundFrame = 0;
  std::string soundId;
};

/// What a skill leaves on its targets; for the server alone.
struct SkillEffectConfig : Counted {
  int id = 0;
  int bufferId = 0;
  int value6 = 0;
};

/// Describes the three tables.
void registerSkills();

}  // namespace game
