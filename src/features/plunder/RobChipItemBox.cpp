/*
 * Draws one chip as owned or lacking, judged by the count in `TreasureModel`. `update` must be
 * called again when that count changes, since the cell does not watch the model. A tap leads the
 * guide on and opens the chip's window.
 */
#include "features/plunder/RobChipItemBox.h"

#include "features/plunder/RobChipInfoWin.h"
#include "game/guide/GuideMgr.h"
#include "game/state/Texts.h"
#include "game/state/goods/rules/TreasureUtil.h"
#include "game/state/goods/treasures/TreasureModel.h"

namespace features::plunder {

RobChipItemBox::RobChipItemBox() {
  _hint->setLoop(true);
  _hint->setTouchChildren(false);
  on(PointerEvent::Click, {this, &RobChipItemBox::touched});
}

void RobChipItemBox::update(const Ref<TreasureChipConfig>& chip) {
  _chip = chip;
  const int count = TreasureModel::getInstance()->getChipCountByBaseId(chip->id);
  const bool isLacking = count <= 0;
  _skin.text("count.countTF")
      ->setHtmlText(isLacking ? colored("0", ColorType::GRAY) : std::to_string(count));
  _skin.image("picture")->setSource(isLacking ? "" : TreasureUtil::getChipPath(chip->id));
  // The star serves as the frame number: a treasure of 4 stars gets frame 4 of the background.
  if (const auto treasure = LocalDataMgr::getCfg<TreasureConfig>(chip->treasureId))
    _skin.part("bg")->gotoAndStop(treasure->star);
  showHint(isLacking);
}

void RobChipItemBox::showHint(bool isLacking) {
  constexpr int RobMe = 109;
  _hint->setVisible(isLacking);
  // Stopped as well as hidden, so that the animation does not run on unseen.
  if (!isLacking) return _hint->stop();
  _hint->updateAnt("ui", RobMe);
  _hint->gotoAndPlay(1);
}

void RobChipItemBox::touched() {
  // Held locally, so that the window opens for the tapped chip even if the guide's step changes
  // `_chip`.
  const Ref<TreasureChipConfig> chip = _chip;
  GuideMgr::instance().nextStep();
  if (!chip) return;
  GuideMgr::instance().nextStep();
  Managers::windows().open<RobChipInfoWin>(chip->id);
}

}  // namespace features::plunder
