/*
 * Packs the report, the draw, the master and the follow-ups into one RobBattleVO and plays it.
 */
#include "features/estate/servants/FreedomFight.h"

#include "fight/replay/FightMgr.h"

namespace features::estate {

void FreedomFight::play(const Ref<FightReport>& report, const Ref<LettoryVO>& draw) const {
  using namespace fight;
  if (!report) return;
  // A friend's call comes over any window
  if (!FightMgr::instance().fighting()) Managers::windows().closeAllWindow();
  const auto result = make<RobBattleVO>();
  result->targetVO = master;
  result->fightReport = report;
  result->isForChips = false;
  result->lettory = draw;
  result->callBack = leave;
  // whenWon is copied, so the lambda doesn't need this FreedomFight later. It runs after the
  // result window is opened, and only on a win.
  result->fightCallBack = [whenWon = whenWon](bool isWin, const Value& data) {
    openRobResult(isWin, data.as<RobBattleVO>());
    if (isWin) whenWon();
  };
  result->play();
}

}  // namespace features::estate
