/*
 * Shows the treasures of one tab with their chips, keeping the tab and the selected treasure in
 * RobModel rather than in the scene. refresh writes the wanted values to the model and then
 * selects the tab. changeTab makes the chip view that fits, and updateChips draws it from the
 * model. The methods that react to topics and to the guide use _chips unchecked, so a tab has to
 * be selected before they run.
 */
#include "features/plunder/RobPage.h"

#include "data/types/ResPath.h"
#include "features/plunder/AvoidWin.h"
#include "game/state/Pages.h"
#include "game/state/history/RecordUtil.h"
#include "game/widgets/Discard.h"
#include "game/widgets/frames/HeaderBars.h"
#include "net/commands/RobCmd.h"
#include "net/commands/TreasureCmd.h"

namespace features::plunder {

RobPage::RobPage() : BackdropScene("Rob.RobPanel", UI_BG::DUO_BAO) {
  addChild(make<PlayerAttackNailiInfo>());
  _skin.backButton("returnBtn");
  _skin.button("avoidBtn", [] { Managers::windows().open<AvoidWin>(); });
  _skin.button("recordBtn", [] { RecordUtil::openRecordView(RecordInfoType::ROB_TREASURE); });
}

std::vector<std::string> RobPage::getPreloads(const Value&) {
  return {UI_BG::NOR_UI, UI_BG::DUO_BAO};
}

void RobPage::refresh(const Value& sceneData) {
  constexpr double ChipsGrowOld = 300000;
  // No chip view yet means the first showing, so a later refresh neither checks for the request
  // again nor restarts the shield.
  if (!_chips) {
    CmdReqMgr::instance().cmdReqCheck(RobCmd::GET_ROB_INFO);
    _shield.restart();
  }
  pages::plunderTargets.close();
  const pages::Plunder wanted = pages::plunder.dataOf(sceneData).value_or(pages::Plunder{});
  // Tab and treasure go into the model before the tab is selected. Otherwise changeTab would see a
  // change of tab and reset the wanted treasure to 0.
  if (wanted.tab) _model->selectedIndex = *wanted.tab == 0 ? Chiptype::MOUNT : Chiptype::FABAO;
  if (wanted.chipBaseId) _model->selectedChipBaseId = *wanted.chipBaseId;
  _tabs->select(_model->selectedIndex);
  if (!CmdReqMgr::instance().checkCmdLimitTime(TreasureCmd::LIST_TREASURECHIP, ChipsGrowOld))
    initView();
}

void RobPage::changeTab(int tab) {
  if (std::exchange(_model->selectedIndex, tab) != tab) _model->selectedChipBaseId = 0;
  // Selecting the tab that is already shown keeps its view and merely redraws it.
  if (!_chips || _chips->type() != tab) {
    discard(_chips);
    _chips = make<BaseTreasureChipView>(tab);
    _skin.part("robComp")->addChild(_chips);
  }
  updateChips();
}

void RobPage::updateChips() {
  _chips->update(_model->selectedChipBaseId);
  _chips->setSelected(_model->selectedChipBaseId);
}

void RobPage::updateData(const Topics& typeStack) {
  // While the target list is open, topics are dropped here; the chips catch up through updateChips
  // when the list is left.
  if (pages::plunderTargets.shown()) return;
  if (typeStack.contains(UpdateType::UPDATE_AVOID_TIME)) _shield.restart();
  if (typeStack.contains(UpdateType::UPDATE_TREASURE_CHIP_COMPOUND)) _chips->compoundHand();
  if (typeStack.contains(UpdateType::UPDATE_ROB_COMBINE_PLAY_COMPLETE)) compoundShown();
  if (typeStack.contains(UpdateType::UPDATE_TREASURE_CHIP_LIST)) {
    updateChips();
    initView();
  }
}

/// The mounts turn to the treasure whose chip was robbed last.
void RobPage::compoundShown() {
  const bool isMounts = _chips->type() == Chiptype::MOUNT;
  _chips->update(_model->currentRobChipId);
  _chips->setSelected(isMounts ? _model->currentRobChipId : _model->selectedChipBaseId);
}

// The key decides how compValue is read: as a base id for one step, as an index for the next, and
// not at all for the button.
Ref<Node> RobPage::switchFun(const std::string& key, const std::string& compValue) {
  if (key == GuideStep::key(8, 2)) return _chips->getItemByBaseid(Value(compValue).integer());
  if (key == GuideStep::key(8, 3)) return _chips->getItemByIndex(compValue);
  if (key == GuideStep::key(8, 7)) return _chips->getCompoundBtn();
  return nullptr;
}

void RobPage::destroy() {
  // The history gets the selection as it stands at the end, not the one that the scene was opened
  // with.
  pages::plunder.refreshHistory({_model->selectedChipBaseId});
  Scene::destroy();
}

}  // namespace features::plunder
