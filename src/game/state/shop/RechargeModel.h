#pragma once

#include "game/Words.h"
#include "records/Recharge.h"

namespace game {

using RechargeOptions = std::vector<Ref<RechargeConfig>>;

/// Who is offered an option.
struct RechargeType {
  enum : int { FIRST = 1, NORMAL = 2 };
};

/// What the player has bought for money, and what can be bought.
class RechargeModel : public Model {
 public:
  RechargeModel();
  static Ref<RechargeModel> instance();

  /// Always there: until the server has told it, no first recharge is offered and no card runs.
  Ref<PlayerRecharge> playerRecharge = make<PlayerRecharge>();

  void updateRechargeConfig(RechargeOptions options);
  /// The server's options of a `RechargeType`, by id.
  RechargeOptions getRechargeConfigArrayByType(int type) const;

  void updateLoadPlayerRechargeInfo() {
    updateData({UpdateType::UPDATE_LOAD_PLAYER_RECHARGE_INFO});
  }
  void updateReceiveMonthCardDailyReward() {
    updateData({UpdateType::UPDATE_RECEIVE_MONTH_CARD_DAILY_REWARD});
  }

  void destroy() override { _options.clear(); }

 private:
  RechargeOptions _options;
};

}  // namespace game
