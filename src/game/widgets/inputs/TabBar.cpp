/*
 * Ties a row of tab buttons to optional pages. `changeTab` stores the index and marks the button,
 * and `page` then looks up what to show from that index.
 */
#include "game/widgets/inputs/TabBar.h"

#include "game/widgets/SkinParts.h"

namespace game {

void TabBar::changeTab(int index) {
  if (!button(index)) return;
  _selectIndex = index;
  _btnGroup->setSelected(index);
  if (page()) addView({page()});
}

// A bar may have fewer pages than tabs: with two pages, tab 2 gives null and no view is added.
Ref<BaseTabView> TabBar::page() const {
  return _selectIndex < std::ssize(_views) ? _views[_selectIndex] : nullptr;
}

Ref<Node> TabBar::getAnimationDisplay() const {
  return page() ? page()->getAnimationDisplay() : nullptr;
}

void TabBar::destroy() {
  for (const Ref<BaseTabView>& view : std::exchange(_views, {})) view->destroy();
  BaseTabCtrl::destroy();
}

Ref<TabBar> tabsIn(const Skin& skin, const std::vector<std::string>& paths, Callback<int> changed) {
  ButtonGroup::Buttons buttons;
  for (const std::string& path : paths) buttons.emplace_back(skin.button(path));
  auto tabs = make<TabBar>(skin.root(), std::move(buttons), NAN, NAN, std::move(changed));
  keepWith(skin, tabs);
  return tabs;
}

}  // namespace game
