/*
 * Holds the recharge options told by the server and the player's recharge record, and announces
 * changes to the views. Lists handed out are filtered copies, so the stored one stays whole.
 */
#include "game/state/shop/RechargeModel.h"

namespace game {

RechargeModel::RechargeModel() {
  // An end time of 0 is already past, so no month card counts as running at first.
  playerRecharge->endTime = playerRecharge->receiveTime = 0;
}

Ref<RechargeModel> RechargeModel::instance() {
  return Managers::models().getInstance<RechargeModel>();
}

void RechargeModel::updateRechargeConfig(RechargeOptions options) {
  _options = std::move(options);
  updateData({UpdateType::UPDATE_LIST_RECHARGE_CONFIG});
}

RechargeOptions RechargeModel::getRechargeConfigArrayByType(int type) const {
  RechargeOptions options = _options;
  std::erase_if(options, [type](const auto& option) { return option->type != type; });
  sortBy(options, &RechargeConfig::id);
  return options;
}

}  // namespace game
