/*
 * Fills the two tabs of a bag page, mounts first and magic items second, and leaves the frame to
 * GearBagPage. Choosing a tab checks the request for the treasure list; when the list's topic
 * arrives, updateTabs redraws the tab in view.
 */
#include "features/equipment/bag/TreasureBagPage.h"

#include "game/guide/GuideMgr.h"
#include "game/guide/GuidedPart.h"
#include "game/state/Pages.h"
#include "game/state/goods/GoodsTypes.h"
#include "game/state/goods/rules/TreasureUtil.h"
#include "net/commands/TreasureCmd.h"

namespace features::equipment {

TreasureBagPage::TreasureBagPage() : GearBagPage("Treasure.BagPanel", BagType::TREASURE) {}

void TreasureBagPage::refresh(const Value& sceneData) {
  GearBagPage::refresh(sceneData);
  initView();
}

void TreasureBagPage::buildTabs() {
  _tabs = tabsIn(_skin, {"chipBtn", "treasureBtn"}, {this, &TreasureBagPage::tabChosen});
  _tabs->addPage(make<BaseTreasureTabView>(_skin, EquipType::MAIN_MOUNT));
  _tabs->addPage(make<BaseTreasureTabView>(_skin, EquipType::MAIN_TREASURE));
}

void TreasureBagPage::tabChosen(int index) {
  CmdReqMgr::instance().cmdReqCheck(TreasureCmd::LIST_TREASURE);
  if (index == pages::TreasureTab::TREASURE) GuideMgr::instance().nextStep();
}

void TreasureBagPage::offerRoom(AlertHandler answered) const {
  TreasureUtil::extendTreasureBag(std::move(answered));
}

void TreasureBagPage::updateTabs(const Topics& typeStack) {
  if (typeStack.contains(UpdateType::UPDATE_TREASURE_LIST) && shownTab()) shownTab()->update();
}

// Only V3_8 points at a tile: its compValue is the least star wanted, so "4" looks for a tile of
// four stars or more. Without a shown tab the cast gives nothing, and so does this.
Ref<Node> TreasureBagPage::switchFun(const std::string& key, const std::string& compValue) {
  if (key != "V3_8") return guidedPart(_skin, key, {{"V3_71", "treasureBtn"}});
  const Ref<BaseTreasureTabView> tab = shownTab().as<BaseTreasureTabView>();
  return tab ? tab->getItem(toInt32(Value(compValue).number())) : nullptr;
}

// The list lies in the shared model, not in the page, so leaving has to empty it.
void TreasureBagPage::destroy() {
  _model->newTreasures.clear();
  GearBagPage::destroy();
}

}  // namespace features::equipment
