/*
 * Numbers the arena commands, 1801 to 1807; ContestRows gives their fields.
 */
#pragma once

namespace net {

struct ArenaCmd {
  enum : int {
    LOAD_ARENA_INFO = 1801,
    LIST_TARGETS = 1802,
    ATTACK_TARGET = 1803,
    SWOP_GOODS = 1804,
    LIST_LUCK_RANK = 1805,
    LIST_RANK = 1806,
    UPDATE_ANNOUNCE = 1807,
  };
};

}  // namespace net
