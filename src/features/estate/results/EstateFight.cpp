/*
 * Plays the replay of a fight, then picks the result window by outcome and type. The toast travels
 * into that window as a callback and comes back through leaveResult().
 */
#include "features/estate/results/EstateFight.h"

#include "features/estate/results/DongfuBattleLoseWin.h"
#include "features/estate/results/DongfuBattleWinView.h"
#include "features/estate/results/ServantBattleWin.h"
#include "fight/replay/FightMandUtil.h"
#include "fight/replay/FightMgr.h"

namespace features::estate {
namespace {

Callback<> toastLater(std::string tip) {
  if (tip.empty()) return {};
  return [tip = std::move(tip)] { TipsView::showTips(tip); };
}

void openResultOf(const EstateFight& fought, bool isWin) {
  WindowMgr& windows = Managers::windows();
  const Callback<> followUp = toastLater(isWin ? fought.wonTip : fought.lostTip);
  if (!isWin) {
    windows.open<DongfuBattleLoseWin>(fought.type, followUp);
  } else if (fought.type == EstateFight::MAZE) {
    windows.open<DongfuBattleWinView>(fought.type, fought.step, followUp);
  } else {
    windows.open<ServantBattleWin>(fought.type, followUp);
  }
}

}  // namespace

void EstateFight::play(const Ref<FightReport>& report) const {
  // The lambda holds a copy of the whole struct, so the result doesn't depend on the original
  // still existing when the replay ends.
  fight::FightMgr::instance().play(fight::FightMandUtil::createNormalFightMand(
      report, [fought = *this](bool isWin) { openResultOf(fought, isWin); }));
}

std::string EstateFight::titleOf(int type) {
  constexpr int MazeTitle = 1540, TownTitle = 1541;
  // Types 1 and 2 have a title; 0 or 3 gives an empty one.
  if (type != MAZE && type != CONQUEST) return "";
  return textOf(type == MAZE ? MazeTitle : TownTitle);
}

void leaveResult(Window& window, Callback<> followUp) {
  window.close();
  SceneMgr::instance().back();
  // Comes last, so that the toast is shown after the window has closed and the scene has gone
  // back.
  followUp();
}

}  // namespace features::estate
