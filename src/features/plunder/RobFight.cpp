/*
 * Wraps the outcome of a robbery in one result object with two callbacks, then either replays the
 * fight or opens the result at once. playRobbery chooses between the two by the model's setting
 * for skipped fights. The first callback opens the result window; the second leads the player on
 * from there. Where it leads depends on winsChip: to the plunder scene with the chip's treasure
 * selected, or back to the list of targets.
 */
#include "features/plunder/RobFight.h"

#include "core/Links.h"
#include "features/plunder/RobPage.h"
#include "fight/replay/FightMandUtil.h"
#include "fight/replay/FightMgr.h"
#include "fight/replay/scene/FightLayoutUtil.h"
#include "fight/results/RobBattleVO.h"
#include "game/guide/GuideMgr.h"
#include "game/state/rules/MenuParts.h"
#include "game/state/rules/OpenPageUtil.h"

namespace features::plunder {
namespace {

using namespace fight;

/// From the target, or on the card that the player draws.
bool winsChip(const RobOutcome& outcome, const Robbery& robbery) {
  if (!outcome.chips.empty()) return true;
  // A drawn card counts only if the robbery was for a chip, and only its first reward is looked
  // at.
  if (robbery.chipId == 0 || !outcome.draw || outcome.draw->rewards.empty()) return false;
  const Ref<GoodsVO>& card = outcome.draw->rewards.front();
  return card && card->type == ItemType::TREASURE_CHIP &&
         card->rewardID == RobModel::instance()->currentRobChipId;
}

void fightBegins() {
  GuideMgr::instance().nextStep();
}

void returnWithChip() {
  pages::plunderTargets.close();
  // A plunder scene that still exists only needs its chips redrawn; the steps below are for when
  // there is none.
  if (const Ref<RobPage> scene = pages::plunder.view().as<RobPage>()) return scene->updateChips();
  const pages::Plunder withChip{RobModel::instance()->currentRobChipId};
  OpenPageUtil::enterRob(withChip);
  pages::plunder.visit(withChip);  // the fight's scene has no way out, should no answer come
}

void returnToTargets() {
  const Ref<Gui> targets = pages::plunderTargets.view();
  const Ref<Scene> scene = SceneMgr::instance().currentScene();
  if (!targets) {  // a late answer: the player had left the list
    if (scene && core::links().isFightScene(*scene)) SceneMgr::instance().back();
    return;
  }
  // With fights skipped no replay was started, so the menu parts are left as they are.
  if (!RobModel::instance()->getSkipFight()) core::links().showMenuParts({MenuParts::POST});
  FightMgr::instance().exit();
  FightLayoutUtil::revertLayout();
}

Ref<RobBattleVO> resultOf(const RobOutcome& outcome, const Robbery& robbery) {
  auto result = make<RobBattleVO>();
  result->targetVO = {robbery.target->name, robbery.target->id, robbery.target->type};
  result->chips = outcome.chips;
  result->fightReport = outcome.report;
  result->lettory = outcome.draw;
  result->fightCallBack = [](bool isWin, const Value& data) {
    openRobResult(isWin, data.as<RobBattleVO>());
  };
  // The way back is decided while the result is being built, so the callback holds a plain flag
  // and needs neither the outcome nor the robbery later.
  result->callBack = [hasChip = winsChip(outcome, robbery)] {
    hasChip ? returnWithChip() : returnToTargets();
  };
  return result;
}

}  // namespace

void playRobbery(const RobOutcome& outcome, const Robbery& robbery) {
  const Ref<RobBattleVO> result = resultOf(outcome, robbery);
  if (RobModel::instance()->getSkipFight()) {
    // The win flag comes from the report, so without a report no result is opened.
    if (outcome.report) openRobResult(outcome.report->win, result, FightType::ROB, true);
    return;
  }
  // The result is passed as the data of its own callback, which casts it back to RobBattleVO.
  const Ref<FightMand> mand =
      FightMandUtil::createNormalFightMand(outcome.report, result->fightCallBack, result);
  mand->readyCallback = [] { fightBegins(); };
  FightMgr::instance().play(mand);
}

}  // namespace features::plunder
