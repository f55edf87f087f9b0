/*
 * Runs the waves as a loop: a request goes out, its report is handed to `FightMgr`, and the end of
 * that replay leads to the next request or to the end of the sequence. `_wave` holds the replay
 * handed over until its result has been counted.
 */
#include "fight/replay/MultiFightLogic.h"

#include "core/views/SceneMgr.h"
#include "fight/replay/FightGlobals.h"
#include "fight/replay/FightMgr.h"
#include "fight/replay/scene/FightScene.h"

namespace fight {

/// A wave that the driver refused or abandoned does not count.
bool MultiFightLogic::isPlaying() const {
  return _wave && FightMgr::instance().fightMand() == _wave;
}

void MultiFightLogic::enterFight(int totalFights, int fightIndex) {
  if (isFighting()) return TipsView::showTips("正在进行多场连续战斗，本次执行失败！");
  _totalFights = totalFights;
  _fightIndex = fightIndex;
  requestWave();
}

void MultiFightLogic::requestWave() {
  // Set before sending, since an answer that arrives within the call clears it again.
  _isRequesting = true;
  sendSwoopCMD();
}

void MultiFightLogic::playReport(const Ref<FightReport>& report) {
  _isRequesting = false;
  if (isPlaying()) return TipsView::showTips("连续战斗正在播放中！");
  const Ref<FightMand> mand = createMand(report);
  mand->callback = {this, &MultiFightLogic::waveEnded};
  // Stored before `play`, because `waveEnded` ignores a callback while `_wave` is null.
  _wave = mand;
  _waveIsWon = report && report->win;
  FightMgr::instance().play(mand);
}

void MultiFightLogic::requestFailed() {
  if (!std::exchange(_isRequesting, false) || FightMgr::instance().fighting()) return;
  if (FightSceneVar && FightSceneVar->stage()) SceneMgr::instance().back();
}

bool MultiFightLogic::finishAbandonedWave() {
  if (!_wave || isFighting()) return false;
  waveEnded(_waveIsWon);
  return true;
}

void MultiFightLogic::waveEnded(bool win) {
  // Taking the wave out first makes its result count once, whether the callback or
  // `finishAbandonedWave` comes first.
  if (!std::exchange(_wave, nullptr)) return;
  if (!win) return onFightFail();
  ++_fightIndex;
  onFightVictory();
}

void MultiFightLogic::onFightVictory() {
  // The index has already moved on: with 3 fights, winning wave 3 makes it 4 and ends the
  // sequence.
  _fightIndex <= _totalFights ? requestWave() : multiFightEnd(true);
}

void MultiFightLogic::reset() {
  _isRequesting = false;
  _wave = nullptr;
  _totalFights = _fightIndex = 0;
}

}  // namespace fight
