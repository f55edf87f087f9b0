/*
 * Gives the shared bag page its equipment side, with one tab for pieces and one for chips.
 * Choosing a tab checks whether its list must be requested, and the model's topics then refresh
 * the tab concerned.
 */
#include "features/equipment/bag/EquipBagPage.h"

#include "game/state/Pages.h"
#include "game/state/goods/GoodsTypes.h"
#include "game/state/goods/rules/EquipUtil.h"
#include "game/widgets/inputs/FunctionButton.h"
#include "net/commands/EquipCmd.h"

namespace features::equipment {

/// Has a red dot while some chips make a piece.
class EquipChipBtn : public FunctionButton {
 public:
  void check() override { setTipsVis(EquipUtil::popEquipChipTip()); }
};

EquipBagPage::EquipBagPage() : GearBagPage("Equip.BagPanel", BagType::EQUIP) {}

void EquipBagPage::buildTabs() {
  _skin.button<EquipChipBtn>("chipBtn", {});
  // The tab names and the pages added below must keep the same order, since the chosen index
  // stands for both.
  _tabs = tabsIn(_skin, {"equipBtn", "chipBtn"}, {this, &EquipBagPage::tabChosen});
  _tabs->addPage(_equips = make<EquipListView>(_skin));
  _tabs->addPage(_chips = make<EquipChipListView>(_skin));
}

void EquipBagPage::tabChosen(int index) {
  CmdReqMgr::instance().cmdReqCheck(index == pages::EquipTab::CHIP ? EquipCmd::LIST_EQUIP_CHIP
                                                                   : EquipCmd::LIST_USER_EQUIP_BAG);
}

void EquipBagPage::offerRoom(AlertHandler answered) const {
  EquipUtil::extendEquipBag(std::move(answered));
}

void EquipBagPage::updateTabs(const Topics& typeStack) {
  if (typeStack.contains(UpdateType::UPDATE_USER_EQUIP)) _equips->update();
  // Chips go through updateSingle, which can keep the order of the stacks after a compound.
  if (typeStack.contains(UpdateType::UPDATE_EQUIP_CHIP)) _chips->updateSingle();
}

void EquipBagPage::destroy() {
  // The new marks last for the whole visit and are dropped on leaving.
  _model->newEquips.clear();
  GearBagPage::destroy();
}

}  // namespace features::equipment
