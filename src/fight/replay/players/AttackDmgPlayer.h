/*
 * Plays an attack through the inherited sequence and lets the struck targets answer before it
 * reports its end. The base calls its hook after the closing delay; the override starts the
 * counters there, so completion comes from the counter player.
 */
#pragma once

#include "fight/replay/attacks/AttackPlayer.h"
#include "fight/replay/figures/FightRole.h"
#include "fight/replay/players/CounterPlayer.h"
#include "fight/replay/players/SkillDmgPlayer.h"
#include "game/state/goods/SkillConfig.h"

namespace fight {

/// An attack, and after it the counter-attacks of its targets.
class AttackDmgPlayer final : public SkillDmgPlayer {
 public:
  using SkillDmgPlayer::SkillDmgPlayer;
  void play(const Ref<FightRole>& activeRole, const Ref<SkillConfig>& skillCfg,
            const DamageInfos& damageInfos);

 private:
  void delayCompleteCall() override { _counterPlayer->play(_activeRole, _damageInfos); }
  void onStop() override;

  const Ref<CounterPlayer> _counterPlayer =
      helper<CounterPlayer>(&AttackDmgPlayer::dispatchComplete);
};

}  // namespace fight
