/*
 * Ties the field names of three kinds of skill record to the C++ members that hold their values.
 * `registerSkills` makes one description for each kind, under the class name given as a string.
 */
#include "game/state/goods/SkillConfig.h"

namespace game {

void registerSkills() {
  // The names are plain strings that the compiler cannot check against the members, so a misspelt
  // one still builds. Renaming a member leaves its string as it is.
  describe<SkillConfig>("com.dat.lo.SkillConfig")
      .field("id", &SkillConfig::id)
      .field("type", &SkillConfig::type)
      .field("damageType", &SkillConfig::damageType)
      .field("targetType", &SkillConfig::targetType)
      .field("damagePercent", &SkillConfig::damagePercent)
      .field("effects", &SkillConfig::effects)
      .field("randAmount", &SkillConfig::randAmount)
      .field("playId", &SkillConfig::playId)
      .field("desc", &SkillConfig::desc);
  describe<PlaySkillConfig>("com.dat.lo.PlaySkillConfig")
      .field("id", &PlaySkillConfig::id)
      .field("walkAction", &PlaySkillConfig::walkAction)
      .field("chargeActionId", &PlaySkillConfig::chargeActionId)
      .field("chargeEffectId", &PlaySkillConfig::chargeEffectId)
      .field("skillEffectType", &PlaySkillConfig::skillEffectType)
      .field("gethitActionId", &PlaySkillConfig::gethitActionId)
      .field("gethitEffectId", &PlaySkillConfig::gethitEffectId)
      .field("blockEffectId", &PlaySkillConfig::blockEffectId)
      .field("triggles", &PlaySkillConfig::triggles)
      .field("flySpeed", &PlaySkillConfig::flySpeed)
      .field("shake", &PlaySkillConfig::shake)
      .field("turn", &PlaySkillConfig::turn)
      .field("soundFrame", &PlaySkillConfig::soundFrame)
      .field("soundId", &PlaySkillConfig::soundId);
  // `bufferId` and `value6` are described under exactly these names, like the fields above.
  describe<SkillEffectConfig>("com.dat.lo.SkillEffectConfig")
      .field("id", &SkillEffectConfig::id)
      .field("bufferId", &SkillEffectConfig::bufferId)
      .field("value6", &SkillEffectConfig::value6);
}

}  // namespace game
