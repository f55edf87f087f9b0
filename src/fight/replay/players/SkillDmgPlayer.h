#pragma once

#include "fight/replay/attacks/AttackPlayer.h"
#include "fight/replay/figures/FightRole.h"
#include "fight/replay/players/DamagePlayer.h"
#include "game/state/goods/SkillConfig.h"

namespace fight {

/// One fighter's skill: his close-up, his walk to the target, his charge with the attack in it, and
/// his walk back.
class SkillDmgPlayer : public DamagePlayer {
 public:
  using DamagePlayer::DamagePlayer;
  void play(const Ref<FightRole>& activeRole, const Ref<SkillConfig>& skillCfg,
            const DamageInfos& damageInfos);

 protected:
  void onStop() override;

  Ref<FightRole> _activeRole;
  DamageInfos _damageInfos;

 private:
  void showCloseup();
  void walkUp();
  std::optional<Point> walkGoal() const;
  void charge();
  void strike();
  void chargeComplete();
  void skillComplete() override;
  void walkBack();
  void rest();

  int _attackDepth = 0;   // where he stood among the others
  int _chargeAction = 0;  // which of his actions the charge is
  bool _hasWalk = false, _hasStruck = false, _chargeFinish = false, _attackFinish = false;
};

/// A counter-attack is a skill and no more.
using CounterDmgPlayer = SkillDmgPlayer;

}  // namespace fight
