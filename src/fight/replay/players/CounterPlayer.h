#pragma once

#include "fight/replay/attacks/AttackPlayer.h"
#include "fight/replay/figures/FightRole.h"
#include "fight/replay/players/PlayerBase.h"
#include "fight/replay/players/SkillDmgPlayer.h"

namespace fight {

/// The targets of an attack that strike back do so, one after the other.
class CounterPlayer final : public PlayerBase {
 public:
  using PlayerBase::PlayerBase;
  /// `effectRole` is the attacker, and the records are those of his attack.
  void play(const Ref<FightRole>& effectRole, const DamageInfos& attackBackInfos);

 private:
  void playNext();
  void onStop() override;

  Ref<FightRole> _effectRole;
  DamageInfos _attackBackInfos;
  std::size_t _nowIdx = 0;
  const Ref<CounterDmgPlayer> _counterDamagePlayer =
      helper<CounterDmgPlayer>(&CounterPlayer::playNext);
};

}  // namespace fight
