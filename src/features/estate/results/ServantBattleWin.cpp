/*
 * Closes a won fight through leaveResult() and shows a title for CONQUEST only; with any other
 * type the title passed to showInfo() is blank.
 */
#include "features/estate/results/ServantBattleWin.h"

#include "features/estate/results/EstateFight.h"

namespace features::estate {

ServantBattleWin::ServantBattleWin(int type, Callback<> callback)
    : LevelBattleWin({.totalStar = 3}), _type(type), _callback(std::move(callback)) {}

void ServantBattleWin::updateInfo() {
  showInfo(_type == EstateFight::CONQUEST ? EstateFight::titleOf(_type) : "", 0, 0, 0);
}

void ServantBattleWin::onClickHandler() {
  leaveResult(*this, std::exchange(_callback, {}));
}

}  // namespace features::estate
