/*
 * Opens the panels that a fight asks for, passes the news of the replay on to them and closes them
 * again. A panel that was not asked for may never have been made, so the updates check for null
 * first. The views of this class stay in their members after closing, while the feature's own
 * panels are listed for one fight only.
 */
#include "fight/replay/panel/FightUI.h"

#include "core/views/GuiMgr.h"
#include "fight/replay/FightGlobals.h"
#include "fight/replay/ITeamDmgUI.h"
#include "fight/replay/time/FightTimeline.h"

namespace fight {

namespace {

template <class T>
T& opened(Ref<T>& view) {
  // Stores the view that the manager returns, so that later updates and clear() reach the one on
  // screen.
  view = Managers::guis().open<T>(LayerType::MENU);
  return *view;
}

void showGauge(TeamAngerUI& gauge, int wuxing, int full) {
  gauge.updateWX(wuxing);
  // The gauge may still hold the anger of an earlier fight, so it starts again from 0.
  gauge.updateAnger(0);
  gauge.updateFullAnger(full);
}

// A gauge needs an element from 1 to 5 and the troop's own flag in the report's status.
bool hasGauge(const FightReport& report, int troop) {
  constexpr int Elements = 5;
  const int wuxing = troop == TroopType::CHLLG ? report.attackWuxing : report.defenseWuxing;
  return wuxing >= 1 && wuxing <= Elements &&
         BitUtil::getNumberByIndex(report.wuxingStatus, troop + 1);
}

}  // namespace

void FightUI::init(const FightMand& mand) {
  // The panels of the last fight go first, or its feature panels would stay in the list beside the
  // new ones.
  clear();
  const FightReport& report = *mand.report;
  if (mand.showTop) {
    opened(_topView).updateMaxRound(mand.totalRounds);
    updateRound(1);
  }
  // Takes over the speed that the timeline has now, which need not be the lowest.
  if (mand.showBottom) opened(_btmView).updateQuick(FightTimelineVar->quickGrade());
  if (mand.showChllgAnger && hasGauge(report, TroopType::CHLLG))
    showGauge(opened(_chllgAngerUI), report.attackWuxing, report.maxAttackTeamPower);
  if (mand.showDfenAnger && hasGauge(report, TroopType::DFEN))
    showGauge(opened(_defenAngerUI), report.defenseWuxing, report.maxDefenseTeamPower);
  for (const Ref<Gui>& view : mand.businessUIList)
    _businessUIList.push_back(Managers::guis().open(view, LayerType::MENU));
}

void FightUI::clear() {
  std::vector<Ref<Gui>> views{_topView, _btmView, _chllgAngerUI, _defenAngerUI};
  // The feature's panels are closed in the reverse order of their opening. The loop below runs
  // over this copy, so the member can be emptied before it.
  views.insert(views.end(), _businessUIList.rbegin(), _businessUIList.rend());
  _businessUIList.clear();
  for (const Ref<Gui>& view : views) Managers::guis().close(view);
}

void FightUI::destroy() {
  for (Gui* view : std::array<Gui*, 4>{_topView.get(), _btmView.get(), _chllgAngerUI.get(),
                                       _defenAngerUI.get()}) {
    // Caching is turned off before clear() closes the views, so that this closing is no longer one
    // of a cached view.
    if (view) view->setCacheAble(false);
  }
  clear();
}

void FightUI::updateRound(int round) {
  if (_topView) _topView->updateRound(round);
}

void FightUI::updateQuickGrade(int grade) {
  if (_btmView) _btmView->updateQuick(grade);
}

void FightUI::updateChllgAnger(int value) {
  if (_chllgAngerUI) _chllgAngerUI->updateAnger(value);
}

void FightUI::updateDefenAnger(int value) {
  if (_defenAngerUI) _defenAngerUI->updateAnger(value);
}

void FightUI::teamAngerBroken(int troop) {
  if (troop == TroopType::CHLLG && _chllgAngerUI) _chllgAngerUI->broken();
  if (troop == TroopType::DFEN && _defenAngerUI) _defenAngerUI->broken();
}

void FightUI::updateDamage(int troopType, double dmg) {
  for (const Ref<Gui>& view : _businessUIList) {
    // Panels that do not count damage give null here and are passed over; a counter gets only the
    // hits of its own troop.
    const Ref<ITeamDmgUI> counter = view.as<ITeamDmgUI>();
    if (counter && counter->teamType() == troopType) counter->newDamage(dmg);
  }
}

}  // namespace fight
