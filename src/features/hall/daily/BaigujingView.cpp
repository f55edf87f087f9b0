/*
 * Draws the white demon page from two values of the model: the stages won and whether an attack
 * was made. update() shows either the next disguise or the aftermath, then sets the box and the
 * progress bar to match. A tap on the box opens the window below, which lists the rewards of one
 * configured drop.
 */
#include "features/hall/daily/BaigujingView.h"

#include "data/tables/Configs.h"
#include "data/types/ConstantType.h"
#include "game/state/activities/ActivityModel.h"
#include "game/state/activities/ActivityRequests.h"
#include "game/state/goods/GoodsConfigs.h"
#include "game/state/goods/rewards/GetItemMgr.h"
#include "game/widgets/bars/ProcessBar.h"
#include "game/widgets/cards/HeroCard.h"
#include "game/widgets/goods/Cells.h"
#include "net/commands/ActivityCmd.h"

namespace features::hall {

void BaigujingView::build() {
  constexpr int DescText = 8574;
  const Ref<ActivityModel> model = ActivityModel::ins();
  skin().image("lair")->setSource("resource/img/ui/activity/lair.img");
  skin().label("descTF", DescText);
  // Reads the stage at the tap, not when the page is built, as it may have moved on since.
  skin().button("daBtn", [] {
    ActivityRequests::challengeWhiteDemon(ActivityModel::ins()->whiteDemonProcess());
  });
  skin().onTap("box", [] { Managers::windows().open<WhiteDemonRewardWin>(); });
  barIn(skin(), "process")->jumpTo(0, STAGES);
  // If the check fails, the first drawing is left to a later update() from the hall.
  if (CmdReqMgr::instance().cmdReqDailyCheck(ActivityCmd::LOAD_HIT_WHITE_DEMON)) update();
  // Emptying the model's reward while taking it keeps it from being presented again at the next
  // visit.
  GetItemMgr::instance().present(std::exchange(model->whiteDemonReward, {}));
}

void BaigujingView::update() {
  constexpr int ClosedBox = 1, OpenBox = 4;
  // The count is used as an array index below, so it is held to 0 to 3: -1 becomes 0 and 5 becomes
  // 3.
  const int stagesWon = std::clamp(ActivityModel::ins()->whiteDemonProcess(), 0, STAGES);
  const bool hasFought = ActivityModel::ins()->isAttackWhiteDemon() != 0;
  skin().show("daBtn", !hasFought);
  skin().show("diaMC", !hasFought);
  hasFought ? showAftermath(stagesWon) : showDisguise(stagesWon);
  skin().part("box")->gotoAndStop(hasFought && stagesWon == STAGES ? OpenBox : ClosedBox);
  barIn(skin(), "process")->jumpTo(stagesWon, STAGES);
}

void BaigujingView::showDisguise(int stagesWon) {
  constexpr std::array Words{8568, 8569, 8570}, Disguises{3014, 3022, 3013};
  skin().text("textTF")->setText("");
  // Words and Disguises have entries for 0 to 2 only, so a full count must return before the
  // lookups.
  if (stagesWon == STAGES) return;
  skin().text("diaMC.contentTF")->setText(textOf(Words[stagesWon]));
  showFigure(Disguises[stagesWon]);
}

void BaigujingView::showAftermath(int stagesWon) {
  constexpr int TrueShape = 170;
  // Indexed by stages won, 0 to 3, hence one entry more than there are stages; 0 and 1 share a
  // text.
  constexpr std::array StatusTexts{8571, 8571, 8572, 8573};
  skin().text("textTF")->setText(textOf(StatusTexts[stagesWon]));
  showFigure(TrueShape);
}

void BaigujingView::showFigure(int roleId) {
  if (auto role = LocalDataMgr::getCfg<RoleConfig>(roleId))
    heroCardIn(skin(), "figure")->update(role->img);
}

WhiteDemonRewardWin::WhiteDemonRewardWin() : BaseEquipAlertWin("GeneralActivity.WhiteRewardWin") {
  _panel.closeButton("closeBtn");
  _panel.closeButton("okBtn");
  if (auto drop = LocalDataMgr::getCfg<DropConfig>(constant(ConstantType::WHITE_DEMON_REWAR_ID)))
    rewardsIn(_panel, "rewards", {.centred = true})->show(drop->rewards);
}

}  // namespace features::hall
