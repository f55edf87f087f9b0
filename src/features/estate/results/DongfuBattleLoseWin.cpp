/*
 * Titles the defeat window, with a plain fallback text when the type has no title, and on a click
 * moves the callback out into leaveResult(), which closes the window.
 */
#include "features/estate/results/DongfuBattleLoseWin.h"

#include "features/estate/results/EstateFight.h"

namespace features::estate {

DongfuBattleLoseWin::DongfuBattleLoseWin(int type, Callback<> callback)
    : LevelBattleLoseWin({.totalStar = 3}), _callback(std::move(callback)) {
  constexpr int Defeat = 1516;
  const std::string title = EstateFight::titleOf(type);
  title.empty() ? _levelName->setText(textOf(Defeat)) : _levelName->setHtmlText(title);
}

void DongfuBattleLoseWin::onClickHandler() {
  leaveResult(*this, std::exchange(_callback, {}));
}

}  // namespace features::estate
