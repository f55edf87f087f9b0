/*
 * Runs the hall: a tab is picked, its page is made unbuilt, the page's files are loaded, and then
 * the page is swapped in and built. On opening, getPreloads() names the files and refresh() shows
 * the page; after a tap, select() loads them and pageLoaded() shows it. _page is the wanted page
 * and _shown the visible one, so the old page stays up during a load.
 */
#include "features/hall/DailyActView.h"

#include "features/hall/DailyActItemRender.h"
#include "game/state/Answer.h"
#include "game/state/activities/ActivityModel.h"
#include "game/state/activities/ActivityTypes.h"
#include "game/state/rules/MenuParts.h"
#include "game/widgets/lists/Lists.h"
#include "net/commands/ActivityCmd.h"

namespace features::hall {

std::vector<int> DailyActView::getMenuProxy(const Value&) {
  return {MenuParts::MENU, MenuParts::POST};
}

Paths DailyActView::getPreloads(const Value& sceneData) {
  _current = openingTab(sceneData);
  createPage();
  return _page->getResPath();
}

void DailyActView::refresh(const Value& sceneData) {
  if (!_page) getPreloads(sceneData);
  if (!_strip) _strip = hListIn<DailyActItemRender>(_skin, "tabs", 0);
  listTabs();
  showPage();
  request(ActivityCmd::LOAD_CUSTOM_ACTIVITY2);
}

void DailyActView::destroy() {
  // An unbuilt page was never added to the hall as a child, so it is destroyed by hand.
  if (_page && !_page->isBuilt()) _page->destroy();
  _page = _shown = nullptr;
  Scene::destroy();
}

void DailyActView::updateData(const Topics& typeStack) {
  using U = UpdateType;
  const bool isReloaded = typeStack.contains(U::UPDATE_ACTIVITY_INFOS);
  if (isReloaded) listTabs();
  const bool concernsPage =
      (isReloaded && _current.detail) ||
      typeStack.containsAny({U::UPDATE_FUND_INFO, U::UPDATE_PLAYER_ATTRIBUTES,
                             U::UPDATE_RECEIVE_MONTH_CARD_DAILY_REWARD,
                             U::UPDATE_LOAD_PLAYER_RECHARGE_INFO, U::UPDATE_ACTIVITY_INFO,
                             U::UPDATE_WHITE_DEMON, U::RECEIVE_ACTIVITY_INFOS,
                             U::UPDATE_ACTIVITY_RANK});
  // The local Ref keeps the page alive should its update() lead to _page being replaced.
  if (const Ref<HallPage> page = _page; page && page->isBuilt() && concernsPage) page->update();
}

void DailyActView::listTabs() {
  _tabs = hallTabs();
  for (const HallTab& tab : _tabs) {
    if (tab.kind == ActivityType::RANK) askForRanking(tab.detail->activityId);
  }
  const int before = _strip->selectedIndex();
  _strip->updateData(listOf(_tabs));
  highlightCurrent();
  // Scrolls only when the selected index has moved, so an ordinary reload leaves the strip where
  // the player put it.
  if (_strip->selectedIndex() != before) showHighlighted();
}

/// One that is there already is renewed behind the player's back.
void DailyActView::askForRanking(int activityId) {
  const bool isHeld = ActivityModel::ins()->activityRankHash.containsKey(activityId);
  isHeld ? requestQuietly(ActivityCmd::LIST_ACTIVITY_RANK, activityId)
         : request(ActivityCmd::LIST_ACTIVITY_RANK, activityId);
}

void DailyActView::highlightCurrent() {
  const auto found = std::ranges::find_if(_tabs, std::bind_front(isSameTab, _current));
  if (_isChosen && found != _tabs.end()) _current = *found;  // with its new record
  // A current tab that is no longer listed gives -1.
  _strip->setSelectedIndex(found == _tabs.end() ? -1 : static_cast<int>(found - _tabs.begin()));
}

void DailyActView::showHighlighted() {
  const Ref<Node> tab = _strip->getItem(_strip->selectedIndex()).as<Node>();
  if (!tab) return;
  const double atRightEdge = tab->x() + tab->width() - _strip->width();
  // A tab at 300, 100 wide, in a strip 250 wide allows positions 150 to 300: 0 becomes 150, 200
  // stays, 400 becomes 300. The tab must not be wider than the strip, as std::clamp needs its
  // bounds in order.
  _strip->setPosition(std::clamp(_strip->position(), atRightEdge, tab->x()));
}

void DailyActView::select(HallTab tab) {
  if (tab.kind == _current.kind && tab.detail == _current.detail) return;
  _current = std::move(tab);
  _isChosen = true;
  highlightCurrent();
  createPage();
  // Without a page there is nothing to load, and _shown stays on screen.
  if (!_page) return;
  // What was spent or won on the other pages may count on this one
  if (_current.detail) requestQuietly(ActivityCmd::LOAD_CUSTOM_ACTIVITY2);
  Managers::loaders().load(_page->getResPath(),
                           [hall = Weak<DailyActView>(this), serial = _pageSerial] {
                             // The hall may be gone when the files arrive, hence the weak
                             // reference. Another tab may also have been tapped: a load started
                             // for serial 3 does nothing once serial 4 exists.
                             if (const Ref<DailyActView> open = hall.get())
                               open->pageLoaded(serial);
                           });
}

void DailyActView::createPage() {
  if (_page && !_page->isBuilt()) _page->destroy();
  _page = makePage(_current);
  ++_pageSerial;
}

void DailyActView::pageLoaded(int serial) {
  if (_page && serial == _pageSerial) showPage();
}

void DailyActView::showPage() {
  // A repeated refresh() gets here with a built page, which must not be built twice.
  if (_page->isBuilt()) return;
  const Ref<HallPage> page = _page;
  if (const Ref<HallPage> old = std::exchange(_shown, page)) DisplayRemover::removeFromParent(old);
  addChildAt(page, 0);
  page->loadResComplete();
}

}  // namespace features::hall
