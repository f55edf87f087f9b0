/*
 * Decides which of two panels the boss's scene shows and when to decide again. Everything runs
 * through evaluate: opening the scene, news about the boss and the end of a phase all call it, and
 * it derives the phase afresh from the clock, the hit points and the time of the last request. It
 * can therefore run at any moment and as often as needed. Around it stand the requests for a new
 * day's boss, the music, and results left over from a replay.
 */
#include "features/challenges/boss/ActivityBossView.h"

#include "core/Links.h"
#include "core/utilities/Split.h"
#include "data/RolePathUtil.h"
#include "data/tables/Configs.h"
#include "data/types/ResPath.h"
#include "data/types/SoundType.h"
#include "features/challenges/boss/ActivityBossDamageView.h"
#include "features/challenges/boss/ActivityBossRandomRewardView.h"
#include "features/challenges/boss/AttackResult.h"
#include "features/challenges/boss/BossRules.h"
#include "game/state/activities/ActivityRequests.h"
#include "game/widgets/Discard.h"
#include "game/widgets/frames/HeaderBars.h"
#include "net/commands/ActivityCmd.h"

namespace features::challenges {

namespace {

// The time of the last request for the boss's state, whoever sent it. Both the phase and the pause
// between polls are measured from it.
double lastHeardOfBoss() {
  return CmdReqMgr::instance().getCmdReqTime(ActivityCmd::LOAD_BOSS_INFO);
}

std::string bossPicture() {
  // Either table may lack its row; the picture is then an empty source instead of a null access.
  const auto monster = LocalDataMgr::getCfg<MonsterConfig>(ActivityUtil::boss()->monsterId);
  const auto role = monster ? LocalDataMgr::getCfg<RoleConfig>(monster->baseId) : nullptr;
  return role ? RolePathUtil::roleCard3URL(role->img) : "";
}

/// With the hour and the minute as the table writes them.
std::string openingText() {
  constexpr int OpensAtText = 2024;
  std::vector<std::string> fields = split(ActivityUtil::boss()->openTime);
  // Guarantees two fields, so a table entry with fewer parts gives empty text and not a read past
  // the end.
  fields.resize(2);
  return textOf(OpensAtText, fields[0], fields[1]);
}

}  // namespace

ActivityBossView::ActivityBossView() {
  addChild(make<PlayerAttackInfo>());
  _skin.button("backBtn", &ActivityBossView::leave);
  _skin.button("damageBtn", [] { Managers::windows().open<ActivityBossDamageView>(); });
  // Listens for the stage because a replay ends by coming back to this scene, and that is when its
  // result is due.
  on(Event::AddedToStage, {this, &ActivityBossView::showPendingResult});
}

std::vector<std::string> ActivityBossView::getPreloads(const Value&) {
  return {UI_BG::SHI_JIE_BOSS};
}

void ActivityBossView::refresh(const Value&) {
  // Made on the first refresh and kept. destroy also takes it as the sign that the scene was
  // really shown.
  if (!_background) _background = _skin.background(UI_BG::SHI_JIE_BOSS);
  _skin.image("figure")->setSource(bossPicture());
  evaluate();
  Managers::enterframes().callLater({this, &ActivityBossView::startMusic});
}

/// Once a fight's scene has left, which ends with the main screen's.
void ActivityBossView::startMusic() {
  SoundManager::instance().bgPlay(BackgroundSound::BGF2);
}

void ActivityBossView::updateData(const Topics& typeStack) {
  if (typeStack.containsAny(
          {UpdateType::UPDATE_ACTIVITY_DAMAGE_LIST, UpdateType::UPDATE_ACTIVITY_BOSS_INFO})) {
    evaluate();
  }
}

void ActivityBossView::attackBossResp() {
  // The local reference keeps the panel alive through the call, even if the scene lets go of it
  // meanwhile. With no battle panel the call does nothing.
  if (const auto panel = _battlePanel) panel->attackBossResp();
}

/// The one place that turns the clock and the boss's hit points into a panel and a deadline.
void ActivityBossView::evaluate() {
  const BossPhase phase =
      BossRules::phase(ActivityUtil::bossWindow(), ActivityModel::ins()->bossHP, lastHeardOfBoss());
  // Comes before the panels: askForToday drops the old record, and a battle panel made afterwards
  // would otherwise draw that record in its constructor.
  if (phase.isStale) askForToday();
  phase.kind == BossPhase::FIGHTING ? showBattlePanel() : showClosedPanel();
  showClockLabel(phase.kind == BossPhase::FIGHTING);

  Countdown::Tick tick;
  // The clock's text ticks only during a fight. In the other phases it holds the opening time,
  // which a tick would overwrite.
  if (phase.kind == BossPhase::FIGHTING) tick = {this, &ActivityBossView::showTimeLeft};
  _phaseEnd.start(phase.until, tick, {this, &ActivityBossView::evaluate});

  const SimpleTimer::Call poll{this, &ActivityBossView::askForSpawn};
  // The check runs each second while the boss is due but not yet there, and any other phase takes
  // it off again.
  phase.kind == BossPhase::SPAWNING ? Managers::timers().add(poll, 1000)
                                    : Managers::timers().remove(poll);
}

/// An earlier day's record must not count for this boss; the panel waits until it has the new one.
void ActivityBossView::askForToday() {
  const double start = ActivityUtil::bossWindow().start();
  // Once for each window, known by its start. The first call differs from the initial 0 and goes
  // on; later calls for the same window return here. Otherwise each stale evaluation would throw
  // the record away again and send another request.
  if (std::exchange(_askedFor, start) == start) return;
  ActivityModel::ins()->playerBoss = nullptr;
  ActivityRequests::loadBossInfo();
}

void ActivityBossView::askForSpawn() {
  constexpr double Pause = 5000;
  // Called every second, but it asks at most every five, counted from the last request of any
  // sender. Hit points above 0 mean the boss has come, and asking ends.
  const bool isDue = Managers::maintimes().time() - lastHeardOfBoss() >= Pause;
  if (isDue && ActivityModel::ins()->bossHP <= 0) ActivityRequests::loadBossInfo();
}

/// The clock makes room for its label, so that both together stand in the middle.
void ActivityBossView::showClockLabel(bool shown) {
  constexpr double Alone = 120, BesideLabel = 164;
  _skin.show("untilEnd", shown);
  _skin.text("openTimeTxt")->setX(shown ? BesideLabel : Alone);
}

void ActivityBossView::showTimeLeft(double left) {
  _skin.text("openTimeTxt")->setText(BossRules::timeText(left));
}

void ActivityBossView::showBattlePanel() {
  // Each of the two methods discards the other's panel and keeps its own if it exists. That
  // matters because evaluate runs with every damage list: a panel made anew each time would lose
  // its countdowns and the open drawer.
  discard(_closedPanel);
  if (!_battlePanel) addChild(_battlePanel = make<ActivityBossOpenView>());
  _skin.image("figure")->setColorTransform({});
}

void ActivityBossView::showClosedPanel() {
  constexpr ColorTransform Shadow{
      .redMultiplier = 0.3, .greenMultiplier = 0.16, .blueMultiplier = 0.2};
  discard(_battlePanel);
  if (!_closedPanel) addChild(_closedPanel = make<ActivityBossNotOpenView>());
  _skin.image("figure")->setColorTransform(Shadow);
  _skin.text("openTimeTxt")->setText(openingText());
}

/// Also of the blow that killed the boss, after which there is no battle panel.
void ActivityBossView::showPendingResult() {
  // Taking the flag and clearing it in one step shows a result once, however often the scene
  // enters the stage.
  if (std::exchange(ActivityModel::ins()->needShowTip, false)) AttackResult::show();
}

void ActivityBossView::leave() {
  ActivityModel::ins()->autoAttackBoss = false;
  SceneMgr::instance().back();
}

void ActivityBossView::destroy() {
  ActivityBossRandomRewardView::dismiss();
  const Ref<Scene> next = SceneMgr::instance().currentScene();
  // A fight's scene brings its own music, so the main theme returns only when the scene gives way
  // to something else. A scene that was never refreshed has no background and leaves the music
  // alone.
  const bool makesWayForFight = next && core::links().isFightScene(*next);
  if (std::exchange(_background, nullptr) && !makesWayForFight)
    SoundManager::instance().bgPlay(BackgroundSound::BGM1);
  Scene::destroy();
}

}  // namespace features::challenges
