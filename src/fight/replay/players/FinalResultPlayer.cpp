/*
 * Sets every role in the scene to its final HP in one pass, floats the differences, lets the newly
 * dead fall and completes after a short pause.
 */
#include "fight/replay/players/FinalResultPlayer.h"

#include "fight/replay/FightConst.h"
#include "fight/replay/FightGlobals.h"
#include "fight/replay/figures/FightRole.h"
#include "fight/replay/players/FightHandler.h"
#include "fight/replay/scene/FightScene.h"
#include "fight/replay/time/FightDelay.h"

namespace fight {

void FinalResultPlayer::play(const std::vector<Ref<FightUnitRemainHP>>& finalResults) {
  constexpr int Pause = 8;  // frames
  if (!begin()) return;
  std::map<int, int> finalHp;
  for (const Ref<FightUnitRemainHP>& result : finalResults) finalHp[result->position] = result->hp;

  FightSceneVar->skipHandler();
  for (const Ref<FightRole>& role : FightSceneVar->getTroops(TroopType::ALL)) {
    // Noted before the HP changes, so that roleDeath is not called for a role that was dead
    // already.
    const bool cameDead = role->isDie();
    const auto listed = finalHp.find(role->position());
    if (listed != finalHp.end()) {
      // Compares with the old HP, so it must come before setHp: 900 shown and 250 listed floats
      // -650.
      FightHandler::hpFlipHandle(*role, EffectState::mark(EffectState::CRIT),
                                 std::int64_t{listed->second} - role->hp());
    }
    // A role that the results do not list is taken for dead.
    role->setHp(listed != finalHp.end() ? listed->second : 0);
    if (role->isDie() && !cameDead) FightSceneVar->roleDeath(role->position());
  }
  FightSceneVar->grayedDie();
  FightDelayVar->regist(Pause, _pauseOver);
}

void FinalResultPlayer::onStop() {
  FightDelayVar->remove(_pauseOver);
}

}  // namespace fight
