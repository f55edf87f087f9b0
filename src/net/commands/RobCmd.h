/*
 * Gives the robbing commands their ids, 1601 to 1605, as plain `int` constants.
 */
#pragma once

namespace net {

struct RobCmd {
  enum : int {
    GET_ROB_INFO = 1601,
    LIST_ROB_TARGETS = 1602,
    ROB = 1603,
    AVOID_ROB_USE_GOLD = 1604,
    AVOID_ROB_USE_ITEM = 1605,
  };
};

}  // namespace net
