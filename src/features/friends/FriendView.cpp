/*
 * Hosts the friends window: a tab bar and, beneath it, one page at a time. Opening the scene
 * selects a tab, the tab bar calls showTab, and that replaces the page with a new one, which sends
 * its own request. Model changes then reach the current page through updateData.
 */
#include "features/friends/FriendView.h"

#include "game/state/Pages.h"
#include "game/widgets/Discard.h"
#include "game/widgets/frames/HeaderBars.h"
#include "game/widgets/inputs/FunctionButton.h"

namespace features::friends {
namespace {

class FriendRecommandBtn : public FunctionButton {
  void check() override { setTipsVis(FriendUtil::handlerFriendNum()); }
};

class FriendNailiBtn : public FunctionButton {
  void check() override { setTipsVis(FriendUtil::handlerNaili()); }
};

Ref<FriendSubView> subViewOf(int tab) {
  if (tab == pages::FriendTab::SEARCH) return make<FriendSearchSubView>();
  if (tab == pages::FriendTab::NAILI) return make<FriendNailiSubView>();
  // Any tab other than search and gifts gets the friend list.
  return make<FriendFriendSubView>();
}

}  // namespace

FriendView::FriendView() : BackdropScene("Friend.MainView") {
  addChild(make<PlayerAttackNailiInfo>());
  _skin.button<FriendRecommandBtn>("recommend", {});
  _skin.button<FriendNailiBtn>("getNaili", {});
  _tabs = tabsIn(_skin, {"friend", "recommend", "getNaili"}, {this, &FriendView::showTab});
}

void FriendView::refresh(const Value& sceneData) {
  const int tab = pages::friends.dataOf(sceneData).value_or(pages::FriendTab::LIST);
  // A tab number from the scene data that has no button falls back to the friend list.
  _tabs->select(_tabs->button(tab) ? tab : pages::FriendTab::LIST);
}

void FriendView::showTab(int tab) {
  // The old page has to go before the assignment, which overwrites the view's handle to it.
  discard(_subView);
  addChild(_subView = subViewOf(tab));
  _subView->showLastKnown();
}

void FriendView::updateData(const Topics& typeStack) {
  // No page exists until a tab has been shown, so an early change is ignored.
  if (_subView &&
      typeStack.containsAny({UpdateType::UPDATE_FRIEND_HASH, UpdateType::UPDATE_LIST_FRIEND_NAILI}))
    _subView->update();
}

}  // namespace features::friends
