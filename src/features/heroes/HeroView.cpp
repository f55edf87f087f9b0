/*
 * Shows one list at a time and makes it anew whenever showTab runs, so a list keeps nothing across
 * a switch. refresh picks the tab from the scene data, and updateData passes topics on to the list
 * that shows. The count below the list is written from that same list.
 */
#include "features/heroes/HeroView.h"

#include "data/types/ConstantType.h"
#include "game/guide/GuideMgr.h"
#include "game/state/furnace/BoilerOpenUtil.h"
#include "game/state/goods/rules/HeroUtil.h"
#include "game/widgets/cards/HeroParts.h"
#include "game/widgets/frames/HeaderBars.h"

namespace features::heroes {

HeroView::HeroView() : BackdropScene("hero.heroView") {
  addChild(make<PlayerAttackInfo>());
  _skin.button<HeroChipBtn>("tab_1", {});
  _tabs = tabsIn(_skin, {"tab_0", "tab_1"}, {this, &HeroView::tabClicked});
  _skin.button<FunctionButton>("lianhuaBtn", {this, &HeroView::openFurnace},
                               ConstantType::BOILER_REFIN_ID);
  _skin.button("extendBtn", [] { HeroUtil::extendRole(); });
}

void HeroView::refresh(const Value& sceneData) {
  if (!_tabView) initView();
  // Whatever the data holds, other than TYPE_CHIP, leads to the partner tab.
  showTab(pages::heroes.dataOf(sceneData) == TYPE_CHIP ? TYPE_CHIP : TYPE_PARTNER);
}

void HeroView::tabClicked(int tab) {
  // A tap on the tab that shows does nothing, while refresh calls showTab directly and so rebuilds
  // even the same tab.
  if (tab != _tab) showTab(tab);
}

void HeroView::showTab(int tab) {
  _tab = tab;
  _tabs->changeTab(tab);
  // The old list leaves before its successor is built over the same skin. On the first call there
  // is none yet.
  DisplayRemover::removeFromParent(_tabView);
  if (tab == TYPE_CHIP) {
    _tabView = make<WuhunView>(_skin);
  } else {
    _tabView = make<PartnerView>(_skin);
  }
  updateCount();
}

void HeroView::updateData(const Topics& typeStack) {
  const bool changed = _tabView && _tabView->isChangedBy(typeStack);
  if (changed) _tabView->fill(typeStack);
  // The player's attributes can change the count without changing the list.
  if (changed || typeStack.contains(UpdateType::UPDATE_PLAYER_ATTRIBUTES)) updateCount();
}

void HeroView::updateCount() {
  if (_tabView) _skin.text("bottomMC.countTxt")->setHtmlText(_tabView->countText());
}

void HeroView::openFurnace() {
  GuideMgr::instance().nextStep();
  BoilerOpenUtil::openBoilerView();
}

Ref<Node> HeroView::switchFun(const std::string& key, const std::string&) {
  return key == GuideStep::key(11, 1) ? _skin.part<Node>("lianhuaBtn") : nullptr;
}

void HeroView::destroy() {
  // The exchange lets this happen once, and not at all if refresh never made a list.
  if (std::exchange(_tabView, nullptr)) pages::heroes.refreshHistory(_tab);
  BackdropScene::destroy();
}

}  // namespace features::heroes
