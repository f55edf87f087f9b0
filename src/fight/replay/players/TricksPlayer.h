#pragma once

#include "fight/replay/figures/FightRole.h"
#include "fight/replay/players/AttackDmgPlayer.h"
#include "fight/replay/players/CureDmgPlayer.h"
#include "fight/replay/players/GeniusPlayer.h"
#include "fight/replay/players/PlayerBase.h"
#include "records/FightReport.h"

namespace fight {

/// Plays one action: the actor's buffs, his skill, its effects, the gauges, talents, and last his
/// own new values.
class TricksPlayer final : public PlayerBase {
 public:
  using PlayerBase::PlayerBase;
  void play(const Ref<FightInfo>& fightInfo);

 private:
  void dropEndedBuffs();
  void playSkill();
  void afterAttack() { playEffects(false); }
  void afterCure() { playEffects(true); }
  void playEffects(bool cured);
  void finish();
  void onStop() override;

  Ref<FightInfo> _fightInfo;
  Ref<FightRole> _activeRole;
  std::vector<int> _delWithActBuffs;
  const Ref<AttackDmgPlayer> _attackDmgPlayer = helper<AttackDmgPlayer>(&TricksPlayer::afterAttack);
  const Ref<CureDmgPlayer> _cureDmgPlayer = helper<CureDmgPlayer>(&TricksPlayer::afterCure);
  const Ref<GeniusPlayer> _geniusPlayer = helper<GeniusPlayer>(&TricksPlayer::finish);
};

}  // namespace fight
