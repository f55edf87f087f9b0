/*
 * Holds the windows for claiming a chest, for attacking a stage or watching its reference fight,
 * and for a won fight. They read the current layer's rows and reports through BloodWarModel and
 * BloodwarUtil. Requests are sent without waiting, so a window closes before its answer is
 * handled.
 */
#include "features/bloodwar/BloodWarWins.h"

#include "core/utilities/Split.h"
#include "data/types/SoundType.h"
#include "features/bloodwar/BloodWarRequests.h"
#include "fight/replay/figures/TeamCards.h"
#include "game/state/bloodwar/BloodwarUtil.h"
#include "game/state/campaign/DungeonUtil.h"
#include "game/widgets/goods/Cells.h"
#include "net/commands/DungeonCmd.h"

namespace features::bloodwar {

BloodWarCheckBoxWin::BloodWarCheckBoxWin(int chest, bool isClaimable)
    : BaseEquipAlertWin("BloodWar.CheckBoxView") {
  _panel.closeButton("close");
  _panel.button("reward", {this, &BloodWarCheckBoxWin::claim, chest})->setEnabled(isClaimable);
  const auto row = BloodwarUtil::chestRow(BloodWarModel::ins()->rank, chest);
  // Either lookup may find nothing, the chest's row or its drop; the window then opens without
  // goods.
  if (const auto drop = row ? LocalDataMgr::getCfg<DropConfig>(row->rewardId) : nullptr)
    rewardsIn(_panel, "goods", {.centred = true})->show(drop->rewards);
}

void BloodWarCheckBoxWin::claim(int chest) {
  claimChest(chest);
  close();
  SoundManager::instance().normalPlay(SoundType::BOX_OPEN);
}

BloodWarFormationView::BloodWarFormationView(int stage)
    : BaseEquipAlertWin("BloodWar.FormationView"), _stage(stage) {
  _panel.closeButton("close");
  _panel.button("fight", {this, &BloodWarFormationView::attack});
  // Pale rather than disabled, so that a click still reaches watchReference and its tip.
  _panel.button("reference", {this, &BloodWarFormationView::watchReference})
      ->setPale(!BloodWarModel::ins()->getBloodWarReportVO(stage));
  _panel.part("title")->gotoAndStop(stage);
  const auto row = BloodwarUtil::stageRow(BloodWarModel::ins()->rank, stage);
  if (const Ref<RobotConfig> team = BloodwarUtil::teamOf(row))
    _panel.root()->addChild(make<fight::TeamCards>(splitIntegers(team->monsterIds)));
}

void BloodWarFormationView::attack() {
  // The window closes even when the fight may not be started.
  if (DungeonUtil::canFight()) challengeStage(_stage);
  close();
}

void BloodWarFormationView::watchReference() {
  constexpr int NobodyYet = 3501;
  const Ref<BloodWarReport> report = BloodWarModel::ins()->getBloodWarReportVO(_stage);
  // Returns before close, so the player can still attack from this window.
  if (!report) return TipsView::showTips(textOf(NobodyYet));
  requestWith(StoredReport{FightReportType::Activity_BloodWar}, DungeonCmd::GET_FIGHT_REPORT,
              report->fightRecordId);
  close();
}

void BloodWarWinView::updateInfo() {
  constexpr int Name = 3503;
  // The row that the controller stored when the challenge was answered. Without it the window
  // shows zero rewards.
  const Ref<BloodWarNpcConfig> stage = BloodWarModel::ins()->bloodWarNpcConfig;
  showInfo(textOf(Name), stage ? stage->silver : 0, stage ? stage->lingQi : 0, 0);
}

void BloodWarWinView::onClickHandler() {
  close();
  pages::bloodWar.visit();
}

}  // namespace features::bloodwar
