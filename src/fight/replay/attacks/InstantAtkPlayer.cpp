/*
 * Lands the hits in a single loop without effects, and completes before `present` returns.
 */
#include "fight/replay/attacks/InstantAtkPlayer.h"

#include "fight/replay/FightGlobals.h"
#include "fight/replay/FightUtil.h"
#include "fight/replay/figures/FightRole.h"
#include "fight/replay/scene/FightScene.h"
#include "records/FightReport.h"

namespace fight {

void InstantAtkPlayer::present() {
  for (const Ref<SkillDamageInfo>& hit : _damageInfos) {
    const Ref<FightRole> target = FightSceneVar->getRole(hit->index);
    if (!target || !announce(*target, hit->state)) continue;
    land(target, hit->state, FightUtil::getDamage(target->hp(), hit->attrChanges),
         hit->attrChanges);
  }
  // Reached even if there were no hits, or if targets were gone or dodged, so the replay is not
  // held up.
  dispatchComplete();
}

}  // namespace fight
