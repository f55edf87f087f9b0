#pragma once

#include "fight/replay/attacks/AttackPlayer.h"
#include "fight/replay/figures/FightRole.h"
#include "fight/replay/players/PlayerBase.h"
#include "game/state/goods/SkillConfig.h"
#include "records/FightReport.h"

namespace fight {

/// Base of the players of skills: it has the skill's presentation played, shows the sum of its
/// damage, and rests in the end.
class DamagePlayer : public PlayerBase {
 public:
  using PlayerBase::PlayerBase;
  /// For what a report tells in another form, and is shown as a hit.
  static Ref<SkillDamageInfo> hitOn(int index, int state, const Attributes& attrChanges);

 protected:
  /// A skill that the tables lack has no presentation.
  void initConfig(const Ref<SkillConfig>& skillCfg);
  void playAttack(const Ref<FightRole>& activeRole, const DamageInfos& damageInfos);
  /// In its place, without any presentation.
  void landAtOnce(const Ref<FightRole>& activeRole, const DamageInfos& damageInfos);
  /// Either is over.
  virtual void skillComplete() = 0;
  void registDelayComplete();
  virtual void delayCompleteCall() { dispatchComplete(); }
  void onStop() override;

  Ref<SkillConfig> _skillConfig;
  Ref<PlaySkillConfig> _playSkillConfig;

 private:
  static constexpr int NO_PRESENTATION = -1;

  void present(int kind, const Ref<FightRole>& activeRole, const DamageInfos& damageInfos);
  Ref<AttackPlayer> createPresentation(int kind);
  void presented();

  std::map<int, Ref<AttackPlayer>> _atkPlayerDic;  // by `SkillEffectType`
  Ref<AttackPlayer> _atkPlayer;
  const Callback<> _delayOver{this, &DamagePlayer::delayCompleteCall};
};

}  // namespace fight
