/*
 * Recasts the effects of a cure as hit records, so that the inherited walk, charge and
 * presentation serve for healing too.
 */
#pragma once

#include "fight/replay/FightConst.h"
#include "fight/replay/attacks/AttackPlayer.h"
#include "fight/replay/figures/FightRole.h"
#include "fight/replay/players/SkillDmgPlayer.h"
#include "game/state/goods/SkillConfig.h"

namespace fight {

/// A cure, whose effects are shown as hits.
class CureDmgPlayer final : public SkillDmgPlayer {
 public:
  using SkillDmgPlayer::SkillDmgPlayer;

  void play(const Ref<FightRole>& activeRole, const Ref<SkillConfig>& skillCfg,
            const std::vector<Ref<SkillEffectInfo>>& effectInfos) {
    DamageInfos cures;
    // Index and values pass over, but not the buffs of an effect; those need skillEffectHandle
    // with buffsOnly.
    for (const Ref<SkillEffectInfo>& effect : effectInfos) {
      cures.push_back(
          hitOn(effect->index, EffectState::mark(EffectState::CURE), effect->attrChanges));
    }
    SkillDmgPlayer::play(activeRole, skillCfg, cures);
  }
};

}  // namespace fight
