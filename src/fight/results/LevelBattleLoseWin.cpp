/*
 * Shows a lost stage and offers the ways on: OK leaves the scene, the power check opens another
 * view, and an elite stage can be resumed for gold. The revival runs from the price prompt through
 * a check of the player's gold to a server request, whose stored callback enters the stage again.
 * The defeat record is fixed at construction and feeds all these steps.
 */
#include "fight/results/LevelBattleLoseWin.h"

#include "data/types/ConstantType.h"
#include "data/types/SoundType.h"
#include "fight/results/DungeonFightMgr.h"
#include "fight/results/ResultParts.h"
#include "game/state/Answer.h"
#include "game/state/campaign/DungeonModel.h"
#include "game/state/device/AnalyticsMgr.h"
#include "game/state/goods/rules/DetectCapacityUtil.h"
#include "game/state/player/PlayerAttributeKeys.h"
#include "game/state/player/UserModel.h"
#include "game/state/story/DialogueModel.h"
#include "net/commands/DungeonCmd.h"

namespace fight {

LevelBattleLoseWin::LevelBattleLoseWin(const StageDefeat& defeat) : _defeat(defeat) {
  constexpr int OkBesideRevive = 100;
  _view.button("calPower", {this, &LevelBattleLoseWin::checkPower});
  _view.text("desc")->setHtmlText(textOf(results::DEFEAT_HINT));
  // One star fewer than the difficulty is lit: a defeat at 3 shows 2. At 0 the result is -1, which
  // showDifficulty() raises to 0.
  results::showDifficulty(_view, defeat.lv, defeat.lv - 1, defeat.totalStar);
  showStage();
  _rebirth->setVisible(defeat.type == DungeonType::ELITE);
  // OK moves aside only when the revive button is shown; otherwise it keeps its place in the skin.
  if (_rebirth->visible()) _ok->setX(OkBesideRevive);
  centreModal(*_view.root());
  SoundManager::instance().normalPlay(SoundType::LEVEL_BATTLE_LOSE);
}

void LevelBattleLoseWin::showStage() {
  const Ref<StageConfig> stage = results::stageOf(_defeat.type, _defeat.baseID);
  // Types other than normal and elite have no row here, so the name is left to the derived window.
  if (!stage) return;
  _levelName->setText(stage->name);
  if (_defeat.type == DungeonType::NORMAL)
    AnalyticsMgr::instance().onMissionFailed(stage->name, "");
}

void LevelBattleLoseWin::onClickHandler() {
  close();
  results::leaveStage(_defeat.type, _defeat.baseID);
}

void LevelBattleLoseWin::offerRevive() {
  const std::string price = std::to_string(constant(ConstantType::REBIRTH_MONEY));
  Managers::alerts().show("满血原地复活需要消耗" + price + "金币，请问是否确定复活？",
                          {AFlagType::SURE, AFlagType::CANCLE},
                          {this, &LevelBattleLoseWin::closeHandler}, {.modalAble = true});
}

void LevelBattleLoseWin::closeHandler(int flag) {
  if (flag != AFlagType::SURE) return;
  // Having exactly the price is enough; with less, no request is sent and this window stays open.
  if (playerHas(PlayerAttributeKeys::GOLDEN) < constant(ConstantType::REBIRTH_MONEY))
    return TipsView::showTips("金币不足");
  // The defeat is copied, so the callback does not depend on this window when the answer comes. A
  // loss in wave 3 enters again with 3 as the first wave.
  const Callback<> revived = [lost = _defeat] {
    DungeonFightMgr::instance().enter(lost.baseID, lost.lv, DungeonType::ELITE, lost.currentTroop);
    Managers::windows().close<LevelBattleLoseWin>();
  };
  requestWith(Resurrection{revived}, DungeonCmd::RESURRECTION);
}

void LevelBattleLoseWin::checkPower() {
  DetectCapacityUtil::openDetectView();
  DungeonModel::ins()->levelQuickGuideCallBackFun = {};
}

void LevelBattleLoseWin::destroy() {
  // Tied to the end of the window and not to OK, so the story's stage is also released after a
  // revival.
  DialogueModel::instance()->updatePointInfo(nullptr);
  Window::destroy();
}

}  // namespace fight
