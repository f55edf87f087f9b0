/*
 * Gives the two VIP commands their ids, 2601 and 2602.
 */
#pragma once

namespace net {

struct VipCmd {
  enum : int {
    GET_VIP_BUGINFO = 2601,
    BUY_VIP_GIFTBAG = 2602,
  };
};

}  // namespace net
