/*
 * Carries the life of a bag page: the first refresh builds it, later ones merely select a tab, and
 * topics go to the subclass before the count is renewed.
 */
#include "features/equipment/bag/GearBagPage.h"

#include "game/state/Answer.h"
#include "game/state/Pages.h"
#include "game/state/furnace/BoilerOpenUtil.h"
#include "net/commands/UserCmd.h"

namespace features::equipment {

void GearBagPage::refresh(const Value& sceneData) {
  if (!_tabs) build();
  // Scene data without a number opens the first tab.
  _tabs->select(unbox<int>(sceneData).value_or(0));
}

void GearBagPage::build() {
  addChild(make<PlayerAttackInfo>());
  _skin.button("sellBtn", {this, &GearBagPage::extend});
  _skin.button("augmentBtn", [] { BoilerOpenUtil::openBoilerView(); });
  buildTabs();
}

void GearBagPage::updateData(const Topics& typeStack) {
  if (!_tabs) return;
  updateTabs(typeStack);
  if (const Ref<GearTab> tab = shownTab()) tab->updateBagSize();
}

/// The way back leads to the tab that was left.
void GearBagPage::destroy() {
  // The index is saved before the base class tears the page down.
  if (_tabs) SceneMgr::instance().refreshHistory(this, box(_tabs->selectIndex()));
  BackdropScene::destroy();
}

void GearBagPage::extend() {
  // The bag type is copied into the handler, which therefore needs nothing from the page when the
  // answer comes.
  offerRoom([bagType = _bagType](int flag, const Value&) {
    if (flag == AFlagType::SURE) requestWith(bagType, UserCmd::EXTEND_BAG, bagType);
  });
}

}  // namespace features::equipment
