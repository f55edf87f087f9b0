/*
 * Gives the recharge commands their ids in two runs, 2501 to 2502 and 2511 to 2513.
 */
#pragma once

namespace net {

struct RechargeCmd {
  enum : int {
    LOAD_PLAYER_RECHARGE_INFO = 2501,
    GET_RECHARGE_INFO = 2502,
    RECEIVE_SINGLE_RECHARGE_REWARD = 2511,
    RECEIVE_MONTH_CARD_DAILY_REWARD = 2512,
    LIST_RECHARGE_CONFIG = 2513,
  };
};

}  // namespace net
