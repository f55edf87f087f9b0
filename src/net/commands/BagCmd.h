/*
 * Numbers the bag commands; only the sign separates PUSH_GOODS_CHANGE from USE_ITEM.
 */
#pragma once

namespace net {

struct BagCmd {
  enum : int {
    PUSH_GOODS_CHANGE = -301,
    USE_ITEM = 301,
    LIST_GOODS = 302,
    SELL_ITEMS = 303,
    LIST_REWARD_CENTER = 321,
    RECEIVE_REWARD_CENTER = 322,
  };
};

}  // namespace net
