#include "features/estate/servants/FreedomFight.h"

#include "fight/replay/FightMgr.h"
#include "game/state/goods/rewards/RewardsUtil.h"

namespace features::estate {

void FreedomFight::play(const Ref<FightReport>& report, const Ref<LettoryVO>& draw) const {
  using namespace fight;
  if (!report || FightMgr::instance().fighting()) {
    RewardsUtil::handlerLettoryVO(draw);
  } else {
    Managers::windows().closeAllWindow();  // a friend's call comes over any of them
  }
  if (!report) return;
  const auto result = make<RobBattleVO>();
  result->targetVO = master;
  result->fightReport = report;
  result->isForChips = false;
  result->lettory = draw;
  result->callBack = leave;
  result->fightCallBack = [whenWon = whenWon](bool isWin, const Value& data) {
    openRobResult(isWin, data.as<RobBattleVO>());
    if (isWin) whenWon();
  };
  result->play();
}

}  // namespace features::estate
