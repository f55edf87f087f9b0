#pragma once

#include "game/state/Answer.h"

namespace features::recharge {

/// Takes the answers about what is bought for money: bills, options and the month card.
class RechargeController : public Controller {
 protected:
  void regist() override;

 private:
  void loadPlayerRechargeInfoHandler(const Answer& answer);
  void getRechargeInfoHandler(const Answer& answer);
  void receiveSingleRechargeRewardHandler(const Answer& answer);
  void receiveMonthCardDailyRewardHandler(const Answer& answer);
  void listRechargeConfigHandler(const Answer& answer);
};

}  // namespace features::recharge
