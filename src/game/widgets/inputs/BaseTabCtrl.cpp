/*
 * Ties a row of tab buttons to pages. A click becomes the button's index, goes to `changeTab`, and
 * is then reported to the callback. `changeTab` is empty here: an override chooses the pages and
 * can hand them to `addView`, which shows only pages held in `_views`.
 */
#include "game/widgets/inputs/BaseTabCtrl.h"

namespace game {

BaseTabCtrl::BaseTabCtrl(Ref<Container> container, ButtonGroup::Buttons tabBtnArr, double w,
                         double h, Callback<int> tabChangeCallBack, double x, double y,
                         Callback<> initCallback)
    : _container(std::move(container)),
      _btnArr(std::move(tabBtnArr)),
      _btnGroup(make<ButtonGroup>(_btnArr, ButtonGroup::Change(this, &BaseTabCtrl::onChangeTab))),
      _onTabChangeCallBack(std::move(tabChangeCallBack)),
      _initCallback(std::move(initCallback)),
      _w(w),
      _h(h),
      _x(x),
      _y(y) {}

void BaseTabCtrl::onChangeTab(ButtonBase& button) {
  const auto found = std::ranges::find(_btnArr, &button, &Ref<ButtonBase>::get);
  // An unknown button gives -1, which changes no tab but still reaches the callback.
  const int index = found == _btnArr.end() ? -1 : static_cast<int>(found - _btnArr.begin());
  if (index >= 0) changeTab(_selectIndex = index);
  _onTabChangeCallBack(index);
}

void BaseTabCtrl::addView(const Views& openView, bool isUpdate) {
  if (openView.empty() || openView.size() > _views.size()) return;
  // Runs over a copy, so that a page may change `_views` from its own methods.
  for (const Ref<BaseTabView>& view : Views(_views)) {
    if (std::ranges::count(openView, view) == 0) {
      view->removeFromStage();
      continue;
    }
    if (isUpdate && view->firstUpdate()) view->update();
    // Cleared even without `isUpdate`, so a page first shown that way is not updated by a later
    // call.
    view->setFirstUpdate(false);
    view->addToStage();
  }
}

void BaseTabCtrl::destroy() {
  dropWatchers();
  _container = nullptr;
  _btnArr.clear();
  _btnGroup->destroy();
  _views.clear();
  _onTabChangeCallBack = nullptr;
  _initCallback = nullptr;
}

}  // namespace game
