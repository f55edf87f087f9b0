/*
 * Pages through the gifts for levels, opening days and online time, and hides a tab once its gifts
 * are all claimed. Refresh selects the first visible tab, showPage builds its page, and updateData
 * passes later topics on to that page. The buttons, the tab names and the `Tab` values must keep
 * the same order, because one index serves them all.
 */
#include "features/gifts/GiftGroupView.h"

#include "features/gifts/AwardButtons.h"
#include "game/state/rules/OpenPageUtil.h"
#include "game/widgets/Discard.h"

namespace features::gifts {

GiftGroupView::GiftGroupView() : BackdropScene("Activity.GiftGroupView") {
  _buttons = {_skin.button<ActivityLvAwardBtn>("lvGift", {}),
              _skin.button<LoginAwardBtn>("loginGift", {}),
              _skin.button<OnlineAwardBtn>("onlineGift", {})};
  // Taken before checkTabs moves a button, while each still stands where the skin put it.
  for (const Ref<FunctionButton>& button : _buttons) _slots.push_back(button->x());
  _tabs = tabsIn(_skin, {"lvGift", "loginGift", "onlineGift"}, {this, &GiftGroupView::showPage});
  _skin.backButton("back");
}

void GiftGroupView::refresh(const Value&) {
  constexpr int AllClaimed = 11503;
  checkTabs();
  const auto first = std::ranges::find_if(_buttons, &Node::visible);
  if (first != _buttons.end()) return _tabs->select(static_cast<int>(first - _buttons.begin()));
  TipsView::showTips(textOf(AllClaimed));
  // With no tab left to show, the scene leaves again, to the main scene if there is nothing to go
  // back to.
  if (!SceneMgr::instance().back()) OpenPageUtil::openMainScene();
}

void GiftGroupView::updateData(const Topics& typeStack) {
  if (!_page) return;
  checkTabs();
  if (typeStack.containsAny({UpdateType::UPDATE_GIFT_INFO, UpdateType::UPDATE_ACTIVITY_INFO}))
    _page->update();
  if (typeStack.contains(UpdateType::UPDATE_ACTIVITY_ONLINE_TIME)) _page->updateOnlineTime();
}

// Closes the gaps: if the first button hides, the second moves to `_slots[0]` and the third to
// `_slots[1]`.
void GiftGroupView::checkTabs() {
  auto slot = _slots.begin();
  for (const Ref<FunctionButton>& button : _buttons) {
    button->check();
    if (button->visible()) button->setX(*slot++);
  }
}

Ref<GiftBaseWin> GiftGroupView::makePage(int tab) {
  if (tab == LEVEL) return make<LvGiftWin>();
  if (tab == OPENING) return make<ServerGiftWin>();
  return make<OnlineAwardView2>();
}

void GiftGroupView::showPage(int tab) {
  if (std::exchange(_tab, tab) == tab) return;
  discard(_page);
  _page = makePage(tab);
  addChild(_page);
  // Only after addChild, as init counts on the page standing in the scene.
  _page->init();
}

}  // namespace features::gifts
