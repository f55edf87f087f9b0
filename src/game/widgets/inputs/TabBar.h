#pragma once

#include "game/widgets/inputs/BaseTabCtrl.h"

namespace game {

/// Tabs that need no class of their own. The screen shows what belongs to the chosen index, or
/// gives each tab a page.
class TabBar : public BaseTabCtrl {
 public:
  using BaseTabCtrl::BaseTabCtrl;

  /// As if the player had clicked that tab.
  void select(int index) { _btnGroup->setSelected(index, true); }
  /// Without telling the screen.
  void changeTab(int index) override;
  ButtonBase* button(int index) const { return _btnGroup->getButtonByIndex(index); }

  /// The page of the next tab. It is destroyed with the bar.
  void addPage(Ref<BaseTabView> page) { _views.push_back(std::move(page)); }
  Ref<BaseTabView> page() const;  ///< of the chosen tab
  Ref<Node> getAnimationDisplay() const override;

  void destroy() override;
};

/// Tabs of these parts of a skin. The first is marked; `select` tells the screen of one.
Ref<TabBar> tabsIn(const Skin& skin, const std::vector<std::string>& paths, Callback<int> changed);

}  // namespace game
