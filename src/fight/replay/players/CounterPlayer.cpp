/*
 * Goes through the records of an attack and plays one counter at a time; the end of each leads
 * back into playNext, which looks for the next record that has one.
 */
#include "fight/replay/players/CounterPlayer.h"

#include "fight/replay/FightConst.h"
#include "fight/replay/FightGlobals.h"
#include "fight/replay/FightUtil.h"
#include "fight/replay/players/DamagePlayer.h"
#include "fight/replay/players/FightHandler.h"
#include "fight/replay/scene/FightScene.h"
#include "records/FightReport.h"

namespace fight {

void CounterPlayer::play(const Ref<FightRole>& effectRole, const DamageInfos& attackBackInfos) {
  if (!begin()) return;
  _effectRole = effectRole;
  _attackBackInfos = attackBackInfos;
  _nowIdx = 0;
  playNext();
}

void CounterPlayer::playNext() {
  // Asked again before each counter, since an earlier one may have felled the attacker; the rest
  // are then dropped.
  while (_nowIdx < _attackBackInfos.size() && FightSceneVar->holds(_effectRole)) {
    // The index moves on before the counter starts, so that its end resumes with the following
    // record.
    const SkillDamageInfo& hit = *_attackBackInfos[_nowIdx++];
    const Ref<FightRole> avenger = FightSceneVar->getRole(hit.index);
    if (!avenger || hit.fightBackAttrChanges.empty()) continue;
    FightHandler::stateFlipHandle(*avenger, EffectState::mark(EffectState::FIGHT_BACK));
    return _counterDamagePlayer->play(
        avenger, FightUtil::counterSkill(),
        {DamagePlayer::hitOn(_effectRole->position(), 0, hit.fightBackAttrChanges)});
  }
  dispatchComplete();
}

void CounterPlayer::onStop() {
  _counterDamagePlayer->stop();
  _effectRole = nullptr;
  _attackBackInfos.clear();
}

}  // namespace fight
