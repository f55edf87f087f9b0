#include "features/estate/results/ServantBattleWin.h"

#include "features/estate/results/EstateFight.h"

namespace features::estate {

ServantBattleWin::ServantBattleWin(int type, Callback<> callback)
    : LevelBattleWin({.totalStar = 3, .rewardVo = make<RewardsVO>()}),
      _type(type),
      _callback(std::move(callback)) {}

void ServantBattleWin::updateInfo() {
  showInfo("", 0, 0, 0);
  if (_type == EstateFight::CONQUEST)
    view().text("levelName")->setHtmlText(EstateFight::titleOf(_type));
}

void ServantBattleWin::onClickHandler() {
  leaveResult(*this, std::exchange(_callback, {}));
}

}  // namespace features::estate
