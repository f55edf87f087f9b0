/*
 * Drives one replay at a time from `play` to the result callback. The first load leads to the
 * scene, then the title and the last load run side by side, and the report starts when both are
 * done. It ends by itself or by a skip to the final results; both ways meet in `endIn`, which
 * tells the result after a closing dialogue. Waiting steps are handed out with `later`, so
 * `abandonSteps` cuts off whatever is still pending.
 */
#include "fight/replay/FightMgr.h"

#include "core/views/SceneMgr.h"
#include "data/types/SoundType.h"
#include "fight/replay/FightGlobals.h"
#include "fight/replay/FightUtil.h"
#include "fight/replay/Links.h"
#include "fight/replay/closeups/StartCloseup.h"
#include "fight/replay/loading/FightCache.h"
#include "fight/replay/loading/FightPretreat.h"
#include "fight/replay/panel/FightUI.h"
#include "fight/replay/players/FinalResultPlayer.h"
#include "fight/replay/players/ReportPlayer.h"
#include "fight/replay/scene/FightScene.h"
#include "fight/replay/time/FightDelay.h"
#include "fight/replay/time/FightTimeline.h"
#include "game/state/goods/rewards/PropertyChangeMgr.h"
#include "records/FightReport.h"

namespace fight {

// Both players report their end to `endIn`; the bound state tells a fight watched to its end from
// a skipped one.
FightMgr::FightMgr()
    : _pretreat(make<FightPretreat>()),
      _reportPlayer(make<ReportPlayer>(Callback<>(this, &FightMgr::endIn, FightState::PLAY_ENDED))),
      _finalResultPlayer(
          make<FinalResultPlayer>(Callback<>(this, &FightMgr::endIn, FightState::SKIP_ENDED))) {}

FightMgr::~FightMgr() = default;

void FightMgr::play(const Ref<FightMand>& mand) {
  if (fighting()) return TipsView::showTips("战报播放正在进行中，此次播放失败!!!");
  // Later steps read the report without a check, down to `win` at the very end, so it must not be
  // null.
  if (!mand->report) mand->report = make<FightReport>();  // an answer that was cut short
  _fightState = FightState::PLAYING;
  // Held until `dropFight` releases it, which every way out of a fight passes through.
  PropertyChangeMgr::instance().hold();
  _fightMand = mand;
  _fightAttack = 0;
  _sceneReady = _startAntEnd = _lastLoadEnd = false;
  SoundManager::instance().bgPlay(mand->bgSound, false);
  _pretreat->start(*mand->report);
  _pretreat->firstLoad(later(&FightMgr::fightReady));
}

void FightMgr::fightReady() {
  // Copied first and called last: if the fight is dropped on the way, `destroy` empties the
  // command's own callback.
  const Callback<> readyCallback = _fightMand->readyCallback;
  FightTimelineVar->setMaxGrade(_fightMand->maxQuick);
  FightTimelineVar->quick(_fightMand->quick);
  FightTimelineVar->start();
  SceneMgr::instance().visit(FightSceneVar, {}, false);
  FightSceneVar->clear();
  _pretreat->clearFront();
  FightSceneVar->initScene(_fightMand, later(&FightMgr::sceneInited));
  readyCallback();
}

/// The title covers the time that the last load takes; the report waits for both.
void FightMgr::sceneInited() {
  _sceneReady = true;
  FightUIVar->init(*_fightMand);
  const std::string stage = links().getLevelName();
  FightStartCUVar->start(stage.empty() ? "战斗开始" : stage, _fightMand->fightIndex,
                         _fightMand->fightCount, later(&FightMgr::startAntComplete));
  _pretreat->lastLoad(later(&FightMgr::lastLoadComplete));
}

void FightMgr::startAntComplete() {
  // Title and load may finish in either order. The first only sets its flag, the second finds the
  // other's flag set and opens the report, so it opens once.
  _startAntEnd = true;
  if (_lastLoadEnd) openReport();
}

void FightMgr::lastLoadComplete() {
  _lastLoadEnd = true;
  if (_startAntEnd) openReport();
}

void FightMgr::openReport() {
  FightStartCUVar->clear();
  // The report starts as the continuation of this trigger, which lets an opening dialogue come
  // first.
  checkTrrigger({DialogueTriggerType::TRIGGER_FIGHT_ROUND, 0, fightIndex(), _fightAttack},
                later(&FightMgr::playReport));
}

void FightMgr::playReport() {
  _reportPlayer->play(_fightMand->report);
}

/// Whatever its rule says, nobody has to watch a fight that goes on and on.
bool FightMgr::maySkip() const {
  constexpr int LongFight = 500;  // attacks
  // With 30 rounds in all, round 31 lifts the ban, and so does the 500th attack.
  return _fightMand->skipAble || _fightAttack >= LongFight ||
         _reportPlayer->currentRound() > _fightMand->totalRounds;
}

void FightMgr::skipFight() {
  // Before `sceneInited` the panel has not been set up for this fight, so a skip is ignored until
  // then.
  if (_fightState != FightState::PLAYING || !_sceneReady) return;
  if (!maySkip()) return TipsView::showTips(_fightMand->skipAlert);
  _fightState = FightState::SKIPING;
  // Otherwise a title or load that ends later could still start the report while the final results
  // are playing.
  abandonSteps();
  _pretreat->stopLoad();
  _reportPlayer->stop();
  _finalResultPlayer->play(_fightMand->report->finalResults);
}

void FightMgr::quick(int grade, const std::string& tips) {
  if (_fightState != FightState::PLAYING) return;
  FightTimelineVar->quick(grade, tips.empty() ? _fightMand->quickAlert : tips);
  // The grade is read back from the timeline, so that the panel and the saved choice follow what
  // it runs at, not what was asked for.
  FightUIVar->updateQuickGrade(FightTimelineVar->quickGrade());
  FightUtil::saveQuick(FightTimelineVar->quickGrade());
}

void FightMgr::endIn(FightState state) {
  _fightState = state;
  FightUIVar->clear();
  checkTrrigger({.triggerType = DialogueTriggerType::TRIGGER_FIGHT_AFTER,
                 .value2 = fightIndex(),
                 .isWin = _fightMand->report->win},
                later(&FightMgr::tellResult));
}

void FightMgr::tellResult() {
  // `dropFight` destroys the command, so all that the callback needs is copied before. It is
  // called last and finds the driver reset to NOT_STARTED.
  const FightMand::Result callback = _fightMand->callback;
  const Value callArg = _fightMand->callArg;
  const bool win = _fightMand->report->win;
  dropFight();
  callback(win, callArg);
}

void FightMgr::dropFight() {
  _fightState = FightState::NOT_STARTED;
  abandonSteps();
  _reportPlayer->stop();
  _finalResultPlayer->stop();
  // The member is null before `destroy` runs. With no fight under way there is no command and this
  // step does nothing.
  if (const Ref<FightMand> mand = std::exchange(_fightMand, nullptr)) mand->destroy();
  PropertyChangeMgr::instance().release();
}

void FightMgr::exit(bool exitScene) {
  dropFight();
  // After `cleanup` the engine's objects are gone, and there is nothing left to clear.
  if (!FightSceneVar) return;
  FightUIVar->clear();
  if (exitScene) SceneMgr::instance().exit(FightSceneVar);
  FightSceneVar->clear();
  FightDelayVar->clear();
  FightTimelineVar->clear();
  _pretreat->clear();
  SoundManager::instance().bgPlay(BackgroundSound::BGM1);
}

void FightMgr::cleanup() {
  // The fight is dropped first, while the objects its players work with still exist;
  // `FightGlobals::dispose` comes last.
  dropFight();
  _pretreat->clear();
  FightCache::dispose();
  FightGlobals::dispose();
}

}  // namespace fight
