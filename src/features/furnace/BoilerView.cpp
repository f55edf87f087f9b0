/*
 * Shows the furnace scene and swaps its two tabs. Refresh keeps the page's data in `_opened` and
 * selects a tab; showTab then builds that tab's view and hands it the data.
 */
#include "features/furnace/BoilerView.h"

#include "game/state/furnace/BoilerModel.h"
#include "game/widgets/Discard.h"
#include "game/widgets/frames/Backdrop.h"
#include "game/widgets/frames/HeaderBars.h"

namespace features::furnace {

BoilerView::BoilerView() : BackdropScene("Boiler.BoilerMainView") {
  addChild(make<SceneInfoComp>());
  _skin.backButton("back");
  BoilerModel::Ins()->ViewOffset = _skin.part("page")->y();
}

std::vector<std::string> BoilerView::getPreloads(const Value&) {
  Paths paths = backdropFiles(UI_BG::BOILER, {BurnAnimation, FurnaceAnimation});
  paths.emplace_back(UI_BG::NOR_UI);
  return paths;
}

void BoilerView::refresh(const Value& sceneData) {
  _opened = pages::furnace.dataOf(sceneData).value_or(pages::Furnace{});
  // Without this, a second refresh for the tab already shown would end at the first line of
  // showTab, and the new entries would never reach the view.
  _shownTab.reset();
  _tabs->select(_opened.boilerType == BoilerType::REBIRTH ? 1 : 0);
}

void BoilerView::showTab(int tab) {
  if (std::exchange(_shownTab, tab) == tab) return;
  discard(_subView);
  _subView =
      tab == 0 ? Ref<BoilerSubView>(make<BoilerRefiningSubView>()) : make<BoilerRebirthSubView>();
  // Comes before update, which expects the view to be on the display.
  _skin.part("page")->addChild(_subView);
  const pages::Furnace wanted = std::exchange(_opened, {});  // a later tab starts empty
  _subView->update(wanted.operateType, wanted.selectArr);
}

}  // namespace features::furnace
