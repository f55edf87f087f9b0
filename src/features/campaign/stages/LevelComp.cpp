/*
 * Draws one difficulty of a stage and carries out its attack and its sweep. The constructor
 * compares the mode with the stage's star level to tell whether it is won, next in turn or still
 * locked, and shows the sweep for a won one. Each action runs its checks in order and stops at the
 * first that fails, often by offering a remedy such as buying attacks or clearing the cooling
 * time. The cooling state is fixed when the row is made.
 */
#include "features/campaign/stages/LevelComp.h"

#include "features/campaign/CampaignParts.h"
#include "features/campaign/CampaignRules.h"
#include "features/campaign/DungeonRequests.h"
#include "fight/results/DungeonFightMgr.h"
#include "game/guide/GuideMgr.h"
#include "game/state/device/AnalyticsMgr.h"
#include "game/state/player/PlayerAttributeKeys.h"
#include "game/state/player/UserModel.h"
#include "game/state/rules/ErrorCodeUtil.h"
#include "game/state/story/DialogueMgr.h"
#include "game/state/story/DialogueModel.h"
#include "game/widgets/Touches.h"

namespace features::campaign {
namespace {

int sweepLevel() {
  return constant(ConstantType::FIGHT_TEN_TIMES_OPEN_LV);
}

bool isBelowSweeping() {
  return playerLevel() < sweepLevel();
}

}  // namespace

LevelComp::LevelComp(Ref<PointInfo> stage, Ref<PointConfig> row, int mode, Callback<> close)
    : _stage(std::move(stage)), _row(std::move(row)), _mode(mode), _close(std::move(close)) {
  constexpr int NotWon = 1, Won = 2;
  // With a star level of 1, mode 1 is won, mode 2 can be attacked and mode 3 is disabled and grey.
  const bool isWon = _mode <= _stage->starLevel;
  _skin.text("silver")->setText(std::to_string(_row->silver(_mode)));
  _skin.text("lingqi")->setText(std::to_string(_row->lingqi(_mode)));
  _skin.part("icon")->gotoAndStop(_mode);
  _skin.part("icon.star")->gotoAndStop(isWon ? Won : NotWon);
  _skin.show("atks", isWon);
  letTouchesThrough(*_skin.text("time"));

  const Ref<Button> atk = _skin.button("atk", {this, &LevelComp::attack});
  if (isWon) {
    showSweep();
  } else {
    // With the sweep hidden, the attack button moves halfway towards its place: from x 100 and 200
    // to 150.
    atk->setX((atk->x() + _skin.part("atks")->x()) / 2);
  }
  if (_mode > _stage->starLevel + 1) {
    atk->setEnabled(false);
    setFilters({Filter::grey()});
  }
}

void LevelComp::showSweep() {
  constexpr int CoolingFrame = 1;
  const Ref<DungeonModel> model = DungeonModel::ins();
  const bool cools = model->isCooling();
  // Frame 1 is the cooling look; otherwise the frame is one more than the tries shown, so 3 tries
  // give frame 4.
  _skin.part("atks")->gotoAndStop(CoolingFrame +
                                  (cools ? 0 : CampaignRules::shownSweepTries(*_stage)));
  // Pale is kept for the one obstacle that a press cannot remedy, the player's level. While
  // cooling or out of attacks the button stays bright, as a press then offers to clear the time or
  // to buy attacks.
  _skin.button("atks.btn", {this, &LevelComp::sweep})
      ->setPale(!cools && !isAtksOver() && isBelowSweeping());
  if (!cools) return;
  _isCooling = true;
  _countdown.start(model->playerDungeonVO()->autoCoolTime, _skin.text("time"),
                   {this, &LevelComp::cooledDown});
}

/// The window makes its rows anew.
void LevelComp::cooledDown() {
  DungeonModel::ins()->setAtkCoolTime(0);
}

void LevelComp::attack() {
  if (isAtksOver()) return DungeonUtil::buyAtksTimes(_stage);
  if (!DungeonUtil::canFight()) return;
  if (!ErrorCodeUtil::handlerResourceError(PlayerAttributeKeys::ENERGY, _row->costEnergy)) return;

  // The id and mode are copied because the dialogue may run this later, after _close has shut the
  // window that holds the row.
  const auto fight = [pointId = _row->id, mode = _mode] {
    fight::DungeonFightMgr::instance().enter(pointId, mode, DungeonType::NORMAL);
  };
  // The dialogue model gets the stage before the trigger is checked, so a dialogue started by it
  // finds the right stage.
  DialogueModel::instance()->updatePointInfo(_stage);
  DialogueMgr::instance().checkTrrigger({DialogueTriggerType::TRIGGER_ENTER_FIGHT_BEFORE, _row->id},
                                        fight);
  _close();
  GuideMgr::instance().closeGuide();
  AnalyticsMgr::instance().onMessionBegin(_row->name);
}

void LevelComp::sweep() {
  if (_isCooling) return offerToClearCoolTime();
  if (isAtksOver()) return DungeonUtil::buyAtksTimes(_stage);
  if (!DungeonUtil::canFight()) return;
  if (isBelowSweeping()) return TipsView::showTips(std::to_string(sweepLevel()) + "等级开放");
  // All tries are paid for together: 5 tries need five times SWEEP_ENERGY, or nothing is sent.
  const int tries = CampaignRules::sweepTries(*_stage);
  if (!ErrorCodeUtil::handlerResourceError(PlayerAttributeKeys::ENERGY,
                                           CampaignRules::SWEEP_ENERGY * tries))
    return;
  // _close is handed to the request and not called here, so the window stays open when one of the
  // checks above stops the sweep.
  DungeonRequests::sweep({tries, _mode, _row->id, _close});
}

void LevelComp::offerToClearCoolTime() {
  constexpr int ClearQuestion = 12001;
  const int price = constant(ConstantType::DUNGEON_COOL_TIME_MONEY);
  if (!ErrorCodeUtil::handlerResourceError(PlayerAttributeKeys::GOLDEN, price)) return;
  // The answer may come after this row is gone, so the lambda captures nothing and asks the model
  // afresh.
  Managers::alerts().ask(textOf(ClearQuestion, price), [] {
    if (DungeonModel::ins()->isCooling()) DungeonRequests::clearCoolTime();  // or it is over by now
  });
}

Ref<Node> LevelComp::switchFun(const std::string& key, const std::string& compValue) {
  // The guide names a row by stage id and mode, such as "1203_2" for mode 2 of stage 1203.
  const bool isMeant = compValue == std::to_string(_row->id) + "_" + std::to_string(_mode);
  return key == "atkBtn" && isMeant ? _skin.part<Node>("atk") : nullptr;
}

}  // namespace features::campaign
