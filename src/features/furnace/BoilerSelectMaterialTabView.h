#pragma once

#include "features/furnace/BoilerMaterialSubView.h"
#include "game/state/Pages.h"
#include "game/widgets/frames/BackdropScene.h"
#include "game/widgets/inputs/TabBar.h"

namespace features::furnace {

/// Chooses what goes into the furnace. Going back leaves the furnace as it was.
class BoilerSelectMaterialTabView : public BackdropScene {
 public:
  BoilerSelectMaterialTabView();
  void refresh(const Value& sceneData) override;

 private:
  void showKind(int tab);
  void goBack();

  const Ref<TabBar> _tabs = tabsIn(_skin, {"partner", "equip", "treasure"},
                                   {this, &BoilerSelectMaterialTabView::showKind});
  pages::Furnace _opened;
  Ref<BoilerMaterialSubView> _list;
};

}  // namespace features::furnace
