/*
 * Gives the system commands their ids; the two pushes are negative, the others positive.
 */
#pragma once

namespace net {

struct SystemCmd {
  enum : int {
    PUSH_RELOAD = -3,
    PUSH_RESET = -2,
    HEART_BEAT = 1,
    GET_SERVER_TIME = 2,
    DYNAMIC_CMD = 3,
  };
};

}  // namespace net
