/*
 * Shows a chip in one of two states, chosen once when the window is built: with some owned it
 * tells the count, with none it offers the button that leads to the targets. That button passes
 * the chip's id on to the targets' page and closes the window.
 */
#include "features/plunder/RobChipInfoWin.h"

#include "game/guide/GuideMgr.h"
#include "game/state/Pages.h"
#include "game/state/goods/treasures/TreasureModel.h"
#include "game/widgets/goods/Cells.h"

namespace features::plunder {

RobChipInfoWin::RobChipInfoWin(int chipId)
    : BaseEquipAlertWin("Rob.ChipInfoPanel"), _chipId(chipId) {
  _panel.closeButton("closeBtn");
  // Hidden until `showCount` finds that the player has none; an unknown chip leaves it hidden.
  _rob->setVisible(false);
  const auto chip = LocalDataMgr::getCfg<TreasureChipConfig>(chipId);
  if (!chip) return;
  _panel.text("nameTF")->setText(chip->name);
  if (const auto treasure = LocalDataMgr::getCfg<TreasureConfig>(chip->treasureId)) {
    cellIn(_panel, "icon")->setImgSource(ItemType::TREASURE_CHIP, chipId);
    _panel.text("descTF")->setText(treasure->desc);
  }
  showCount(TreasureModel::getInstance()->getChipCountByBaseId(chipId));
}

void RobChipInfoWin::onMade() {
  BaseEquipAlertWin::onMade();
  initView();
}

void RobChipInfoWin::showCount(int count) {
  constexpr int GatherAll = 9005, Owned = 9006;
  // Returns before the labels, so the count and the button do not appear together.
  if (count <= 0) return _rob->setVisible(true);
  _panel.label("jiqiDescTF", GatherAll);
  _panel.label("countDescTF", Owned);
  _panel.text("countTF")->setText(std::to_string(count));
}

void RobChipInfoWin::findTargets() {
  GuideMgr::instance().nextStep();
  pages::plunderTargets.open(_chipId);
  close();
}

Ref<Node> RobChipInfoWin::switchFun(const std::string& key, const std::string&) {
  // The guide gets the button for this one step, and null for every other key.
  return key == GuideStep::key(8, 4) ? _rob : nullptr;
}

}  // namespace features::plunder
