#include "game/state/player/TimeToRefreshMgr.h"

#include "game/state/activities/ActivityModel.h"
#include "game/state/tower/TowerModel.h"

namespace game {

void TimeToRefreshMgr::initRefreshTimer() {
  constexpr double Margin = 180000;
  cleanup();
  MaintimeMgr& clock = Managers::maintimes();
  _nextReset = Mobile::transTime(clock.time() + Margin, 999, 59, 59, 23);
  _deadline = clock.setDeadline(_nextReset, {this, &TimeToRefreshMgr::dayEnded});
}

void TimeToRefreshMgr::dayEnded() {
  ActivityModel::ins()->nextDay();
  TowerModel::instance()->endRun();
  initRefreshTimer();
}

void TimeToRefreshMgr::cleanup() {
  Managers::maintimes().removeTime(std::exchange(_deadline, 0));
  _nextReset = 0;
}

}  // namespace game
