#pragma once

#include "fight/replay/effects/FightEffect.h"
#include "fight/replay/figures/FightRole.h"
#include "fight/replay/players/PlayerBase.h"
#include "game/state/goods/SkillConfig.h"
#include "records/FightReport.h"

namespace fight {

using DamageInfos = std::vector<Ref<SkillDamageInfo>>;

/// Base of the presentations of the moment in which a skill meets its targets. A target that is not
/// on the scene, or no longer, is passed over.
class AttackPlayer : public PlayerBase {
 public:
  using PlayerBase::PlayerBase;
  void play(const Ref<FightRole>& activeRole, const DamageInfos& damageInfos,
            const Ref<PlaySkillConfig>& playSkillCfg);

  /// These stay until the next `play`.
  int totalGethits() const { return _totalGethits; }
  std::int64_t totalDamage() const { return _totalDamage; }  ///< below 0 for damage

 protected:
  virtual void present() = 0;
  void onStop() override;

  /// Floats the states of a hit, and tells whether it strikes rather than being dodged.
  static bool announce(FightRole& target, int state);
  /// Shows a change of HP as a hit; without a change the target only takes the values.
  void land(const Ref<FightRole>& target, int state, std::int64_t damage,
            const Attributes& attrChanges);
  /// An effect for the skill's animation, turned round if the skill asks that for the defenders.
  Ref<FightEffect> effectAt(Point place, int troopType) const;
  void playSound();
  void shake() const;

  /// For presentations with an effect for each target: `start` is called with the index of each
  /// that is there, and it is complete after as many `targetFinished`.
  void forEachTarget(const std::function<void(std::size_t index, const FightRole& target)>& start);
  void targetFinished();

  Ref<FightRole> _activeRole;
  DamageInfos _damageInfos;
  Ref<PlaySkillConfig> _playSkillCfg;

 private:
  void addDamage(std::int64_t value);

  int _totalGethits = 0, _unfinished = 0;
  std::int64_t _totalDamage = 0;
};

}  // namespace fight
