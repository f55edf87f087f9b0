#pragma once

#include "features/furnace/BoilerSubViews.h"
#include "game/state/Pages.h"
#include "game/widgets/frames/BackdropScene.h"
#include "game/widgets/inputs/TabBar.h"

namespace features::furnace {

/// The furnace: a tab that smelts, and one that gives rebirth.
class BoilerView : public BackdropScene {
 public:
  BoilerView();
  std::vector<std::string> getPreloads(const Value&) override;
  void refresh(const Value& sceneData) override;

 private:
  void showTab(int tab);

  const Ref<TabBar> _tabs = tabsIn(_skin, {"refining", "rebirth"}, {this, &BoilerView::showTab});
  pages::Furnace _opened;  // its entries reach the first tab only
  std::optional<int> _shownTab;
  Ref<BoilerSubView> _subView;
};

}  // namespace features::furnace
