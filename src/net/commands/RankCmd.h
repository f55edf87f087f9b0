/*
 * Gives the ranking commands their ids, 2701 to 2706, as constants that convert to `int`.
 */
#pragma once

namespace net {

struct RankCmd {
  enum : int {
    LIST_LEVEL_RANK = 2701,
    LIST_FIGTH_CAPCITY_RANK = 2702,
    LIST_ALLIANCE_ACTIVE_RANK = 2703,
    LIST_DUNGEON_RANK = 2704,
    LIST_BLOODWAR_RANK = 2705,
    GET_PLAYER_RANK = 2706,
  };
};

}  // namespace net
