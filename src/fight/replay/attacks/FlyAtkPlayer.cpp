/*
 * Sends a shot from the attacker to each present target and lands the hit on arrival; the last
 * arrival completes the presentation.
 */
#include "fight/replay/attacks/FlyAtkPlayer.h"

#include "data/AntData.h"
#include "fight/replay/FightGlobals.h"
#include "fight/replay/FightUtil.h"
#include "fight/replay/figures/FightRole.h"
#include "fight/replay/scene/FightScene.h"

namespace fight {

void FlyAtkPlayer::present() {
  // Played once for all shots together.
  if (!_damageInfos.empty()) playSound();
  forEachTarget([this](std::size_t index, const FightRole& target) {
    effectAt(_activeRole->place(), target.troopType())
        ->fly(AntDataSpace::ATTACK, _playSkillCfg->id, target.place(), _effectRotate,
              _playSkillCfg->flySpeed, later(&FlyAtkPlayer::arrive, index));
  });
}

void FlyAtkPlayer::arrive(std::size_t index) {
  strike(*_damageInfos[index]);
  // Counted even if the target has left meanwhile, or the presentation would never complete.
  targetFinished();
}

void FlyAtkPlayer::strike(const SkillDamageInfo& hit) {
  // Looked up again, since the figure may have gone while the shot flew. Its HP is also read now,
  // after whatever landed before.
  const Ref<FightRole> target = FightSceneVar->getRole(hit.index);
  if (!target || !announce(*target, hit.state)) return;
  const std::int64_t damage = FightUtil::getDamage(target->hp(), hit.attrChanges);
  if (damage == 0) return Console::print("飞行道具伤害为0");
  land(target, hit.state, damage, hit.attrChanges);
  shake();
}

}  // namespace fight
