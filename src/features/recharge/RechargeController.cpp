/*
 * Takes the answers to the recharge commands and passes them on. Player data, the month card and
 * the list of options go into RechargeModel, whose update calls come after the new values are in
 * place. The result of a bill goes to the payment link instead.
 */
#include "features/recharge/RechargeController.h"

#include "game/state/Links.h"
#include "game/state/goods/rewards/GetItemPageUtil.h"
#include "game/state/shop/RechargeModel.h"
#include "net/commands/RechargeCmd.h"

namespace features::recharge {

void RechargeController::regist() {
  using Self = RechargeController;
  registHandle(RechargeCmd::LOAD_PLAYER_RECHARGE_INFO, &Self::loadPlayerRechargeInfoHandler);
  registHandle(RechargeCmd::GET_RECHARGE_INFO, &Self::getRechargeInfoHandler);
  registHandle(RechargeCmd::RECEIVE_SINGLE_RECHARGE_REWARD,
               &Self::receiveSingleRechargeRewardHandler);
  registHandle(RechargeCmd::RECEIVE_MONTH_CARD_DAILY_REWARD,
               &Self::receiveMonthCardDailyRewardHandler);
  registHandle(RechargeCmd::LIST_RECHARGE_CONFIG, &Self::listRechargeConfigHandler);
}

void RechargeController::loadPlayerRechargeInfoHandler(const Answer& answer) {
  if (!answer.succeeded()) return;
  const Ref<RechargeModel> model = RechargeModel::instance();
  // An answer without the record keeps the one already held, yet the update below is still made.
  if (auto recharge = answer.record<PlayerRecharge>(1)) model->playerRecharge = recharge;
  model->updateLoadPlayerRechargeInfo();
}

/// A bill that is not paid yet is no error: the payment asks again.
void RechargeController::getRechargeInfoHandler(const Answer& answer) {
  // The result is handed over without a test for success, together with what was sent; if that is
  // not there, an empty Value takes its place.
  game::links().payResultsNotify(answer.result(), answer.sent<Value>().value_or(Value()));
}

/// Nothing asks for it.
void RechargeController::receiveSingleRechargeRewardHandler(const Answer&) {}

void RechargeController::receiveMonthCardDailyRewardHandler(const Answer& answer) {
  if (!answer.succeeded()) return;
  GetItemPageUtil::saveRewardsAndShow(answer.record<RewardsVO>(1));
  const Ref<RechargeModel> model = RechargeModel::instance();
  // The time is not read from the answer but taken from the game's clock. It is set before the
  // update, so that whoever reads the model then finds the new time.
  model->playerRecharge->receiveTime = Managers::maintimes().time();
  model->updateReceiveMonthCardDailyReward();
}

void RechargeController::listRechargeConfigHandler(const Answer& answer) {
  if (!answer.succeeded()) return;
  RechargeModel::instance()->updateRechargeConfig(answer.records<RechargeConfig>(1));
}

}  // namespace features::recharge
