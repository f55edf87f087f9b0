#include "fight/results/RobBattleVO.h"

#include "fight/replay/FightMandUtil.h"
#include "fight/replay/FightMgr.h"

namespace fight {

void ReplayableFight::play() {
  FightMgr::instance().play(
      FightMandUtil::createNormalFightMand(fightReport, fightCallBack, Ref<Counted>(this)));
}

}  // namespace fight
