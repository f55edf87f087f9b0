/*
 * Runs the scene where goods are picked for the furnace, with a tab for each kind. It keeps the
 * data it was opened with, so that each tab can restore the marks and going back can return the
 * same selection.
 */
#include "features/furnace/BoilerSelectMaterialTabView.h"

#include "game/state/furnace/BoilerOpenUtil.h"

namespace features::furnace {

BoilerSelectMaterialTabView::BoilerSelectMaterialTabView()
    : BackdropScene("Boiler.SelectMaterialView") {
  _skin.button("back", {this, &BoilerSelectMaterialTabView::goBack});
}

void BoilerSelectMaterialTabView::refresh(const Value& sceneData) {
  _opened = pages::furnacePicker.dataOf(sceneData).value_or(pages::Furnace{});
  // The list must exist before a tab is selected, because showKind uses it.
  if (!_list) addChild(_list = make<BoilerMaterialSubView>(_opened.boilerType));
  // Tabs count from 0 and kinds from 1; showKind adds the 1 back.
  _tabs->select(_opened.operateType - 1);
}

void BoilerSelectMaterialTabView::showKind(int tab) {
  constexpr int Kinds = 3;
  const int kind = tab + 1;
  _list->update(kind, _opened.selectArr);
  // The title has three frames per boiler type: type 2 with kind 3 gives (2 - 1) * 3 + 3 = 6.
  _skin.part("title")->gotoAndStop((_opened.boilerType - 1) * Kinds + kind);
  if (_list->MaxNum() == 0) BoilerOpenUtil::openWhereToGet(kind);
}

void BoilerSelectMaterialTabView::goBack() {
  BoilerOpenUtil::openBoilerView(_opened.boilerType, _opened.operateType, _opened.selectArr);
}

}  // namespace features::furnace
