#pragma once

#include "game/state/shop/RechargeModel.h"

namespace game {

struct RechargeUtil {
  /// Days of the server's calendar from today to that time: -1 for yesterday, 1 for tomorrow.
  static int calDays(double time);
  /// The red dot: the month card runs, and today's gift has not been taken.
  static bool monthCardTips();
  /// How many times its gold the first recharge gives.
  static int firstRechargeMultiple();
  /// The options of the client's own table, in the form of the server's, by id.
  static RechargeOptions getRechargeConfigsByType(int type);
};

struct ChargeUtil {
  static void openChargeMainView();
};

}  // namespace game
