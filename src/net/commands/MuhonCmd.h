/*
 * Numbers the muhon commands, 2101 to 2107; GoodsRows gives their fields.
 */
#pragma once

namespace net {

struct MuhonCmd {
  enum : int {
    GET_MUHON_INFO = 2101,
    LIST_HERO_MUHON = 2102,
    CATCH_MUHON = 2103,
    EXCHANGE_MUHON = 2104,
    STRENG_MUHON = 2105,
    EQUIP_MUHON = 2106,
    LIST_MUHON = 2107,
  };
};

}  // namespace net
