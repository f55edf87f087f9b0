/*
 * Numbers the blood war commands, whose fields stand in JourneyRows.
 */
#pragma once

namespace net {

struct BloodWarCmd {
  enum : int {
    GET_BLOODWAR_INFO = 2301,
    GET_BLOODWAR_REWARD = 2302,
    CHALLENGE_MONSTER = 2303,
  };
};

}  // namespace net
