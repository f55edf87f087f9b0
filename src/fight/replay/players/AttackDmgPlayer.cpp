#include "fight/replay/players/AttackDmgPlayer.h"

#include "fight/replay/FightConst.h"
#include "fight/replay/FightUtil.h"
#include "records/FightReport.h"

namespace fight {

void AttackDmgPlayer::play(const Ref<FightRole>& activeRole, const Ref<SkillConfig>& skillCfg,
                           const DamageInfos& damageInfos) {
  // The word floats when a target strikes back, not when it is hit
  for (const Ref<SkillDamageInfo>& hit : damageInfos)
    hit->state = FightUtil::setState(hit->state, EffectState::FIGHT_BACK, 0);
  SkillDmgPlayer::play(activeRole, skillCfg, damageInfos);
}

void AttackDmgPlayer::onStop() {
  SkillDmgPlayer::onStop();
  _counterPlayer->stop();
}

}  // namespace fight
