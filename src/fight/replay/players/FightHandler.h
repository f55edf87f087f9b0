#pragma once

#include "fight/replay/figures/FightRole.h"
#include "game/state/goods/SkillConfig.h"
#include "records/FightReport.h"

namespace fight {

/// Shows the entries of a report on the roles. Entries hold new values, so the number that floats
/// is the new HP less the one shown. Entries for a role that no longer fights are passed over.
struct FightHandler {
  /// The role takes the values, and dies when they leave it no HP.
  static void attrChangeHandle(const Ref<FightRole>& effectRole, const Attributes& attrChanges);
  static void hpFlipHandle(const FightRole& effectRole, int effectState, std::int64_t hpValue);
  static void stateFlipHandle(const FightRole& effectRole, int effectState);
  /// Whether the role dodges, which it is then seen to do.
  static bool dodgeHandle(FightRole& effectRole, int effectState);
  /// One hit that was not dodged.
  static void roleGethitHandle(const Ref<FightRole>& effectRole, const PlaySkillConfig& playConfig,
                               int stateMark, std::int64_t damage, const Attributes& attrChanges);

  /// With `buffsOnly` their values have been shown already.
  static void skillEffectHandle(const std::vector<Ref<SkillEffectInfo>>& effectInfos,
                                bool buffsOnly = false);
  static void geniusEffectHandle(const GeniusEffectInfo& geniusEffectInfo);
  /// The buffs that act before a role does. Gives those that have run out and wait to be shaken
  /// off.
  static std::vector<int> triggleBuffHandle(const Ref<FightRole>& effectRole,
                                            const std::vector<Ref<SkillBufferInfo>>& prefixBuffers);
};

}  // namespace fight
