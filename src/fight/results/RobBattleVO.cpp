#include "fight/results/RobBattleVO.h"

#include "fight/replay/FightMandUtil.h"
#include "fight/replay/FightMgr.h"

namespace fight {

void ReplayableFight::play(const char* music) {
  const Ref<FightMand> mand =
      FightMandUtil::createNormalFightMand(fightReport, fightCallBack, Ref<Counted>(this));
  if (music) mand->bgSound = music;
  FightMgr::instance().play(mand);
}

}  // namespace fight
