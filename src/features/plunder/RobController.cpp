/*
 * Carries the server's answers about plunder into the shared models. The first two handlers store
 * what was asked for and only then mark the answer as answered. `ROB` settles the winnings before
 * it plays the fight, and the two ways to buy a shield meet in `raiseShield`.
 */
#include "features/plunder/RobController.h"

#include "features/plunder/RobFight.h"
#include "game/state/goods/items/ItemModel.h"
#include "game/state/goods/rewards/RewardsUtil.h"
#include "game/state/goods/treasures/TreasureModel.h"
#include "game/state/player/UserModel.h"
#include "game/state/plunder/RobModel.h"
#include "game/state/plunder/RobUtil.h"
#include "net/commands/RobCmd.h"

namespace features::plunder {
namespace {

// `until` comes from the server, while the hours in the tip come from the game's own rules.
void raiseShield(double until) {
  constexpr int ShieldedFor = 9016;
  RobModel::instance()->updateAvoidTime(until);
  TipsView::showTips(textOf(ShieldedFor, RobUtil::avoidHours()));
}

}  // namespace

void RobController::regist() {
  registHandle(RobCmd::GET_ROB_INFO, &RobController::GET_ROB_INFO);
  registHandle(RobCmd::LIST_ROB_TARGETS, &RobController::LIST_ROB_TARGETS);
  registHandle(RobCmd::ROB, &RobController::ROB);
  registHandle(RobCmd::AVOID_ROB_USE_GOLD, &RobController::AVOID_ROB_USE_GOLD);
  registHandle(RobCmd::AVOID_ROB_USE_ITEM, &RobController::AVOID_ROB_USE_ITEM);
}

void RobController::GET_ROB_INFO(const Answer& answer) {
  if (!answer.succeeded()) return;
  RobModel::instance()->updateAvoidTime(answer.number(1));
  answer.markAnswered();
}

void RobController::LIST_ROB_TARGETS(const Answer& answer) {
  if (!answer.succeeded()) return;
  RobModel::instance()->updateRobTarget(answer.records<RobTarget>(1));
  answer.markAnswered();
}

void RobController::ROB(const Answer& answer) {
  // Read before the outcome is known, since both outcomes use them: a refusal's chips go to
  // `updateTreasureChip`, those of a success to `addTreasureChip`.
  const TreasureModel::Chips chips = answer.records<TreasureChip>(1);
  // A refusal may tell all the chips that the player really has
  if (!answer.succeededQuietly() && !chips.empty())
    TreasureModel::getInstance()->updateTreasureChip(chips);
  if (!answer.succeeded()) return;

  const auto draw = answer.record<LettoryVO>(4);
  // Stored before the check for `robbery`, so the totals are kept even when the answer can no
  // longer be matched to a request.
  storeTotals(answer.records<AttributeVO>(2));
  TreasureModel::getInstance()->addTreasureChip(chips);
  RewardsUtil::handlerLettoryVO(draw);
  // The target is not in the answer; it is what was given along with the request.
  const std::optional<Robbery> robbery = answer.sent<Robbery>();
  if (!robbery) return;  // it came twice
  playRobbery({chips, answer.record<FightReport>(3), draw}, *robbery);
  // Robbing another player ends one's own shield; other targets leave it as it is.
  if (robbery->target->type == RobType::PLAYER) RobModel::instance()->updateAvoidTime(0);
}

void RobController::AVOID_ROB_USE_GOLD(const Answer& answer) {
  if (!answer.succeeded()) return;
  raiseShield(answer.number(1));
  // The answer holds the gold that remains, not the price, so it replaces the old total.
  storeTotal(PlayerAttributeKeys::GOLDEN, answer.integer(2));
}

void RobController::AVOID_ROB_USE_ITEM(const Answer& answer) {
  if (!answer.succeeded()) return;
  raiseShield(answer.number(1));
  // The record may be absent, and then the items stay as they are.
  if (const Ref<GoodsChangeVO> left = answer.record<GoodsChangeVO>(2))
    ItemModel::instance()->updateGoodsChange({left});
}

}  // namespace features::plunder
