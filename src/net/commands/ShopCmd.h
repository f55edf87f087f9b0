/*
 * Gives the shop commands their ids, 1001 to 1005, for use in `ServiceCommands.cpp`.
 */
#pragma once

namespace net {

struct ShopCmd {
  enum : int {
    BUY_SHOP_ITEMS = 1001,
    GET_SECRETSTORE_INFO = 1002,
    SWOP_ITEMS = 1003,
    PERSON_BUY_INFO = 1004,
    QUICK_BUY = 1005,
  };
};

}  // namespace net
