/*
 * Gives the treasure commands their ids, 501 to 509, scoped by the struct but convertible to `int`
 * without a cast.
 */
#pragma once

namespace net {

struct TreasureCmd {
  enum : int {
    TREASURE_STRENG = 501,
    TREASURE_REFINE = 502,
    USER_DRESS_TREASURE = 503,
    USER_DISBOARD_TREASURE = 504,
    VIEW_TREASURE = 505,
    LIST_HERO_TREASURE = 506,
    LIST_TREASURE = 507,
    TREASURE_CHIP_COMPOUND = 508,
    LIST_TREASURECHIP = 509,
  };
};

}  // namespace net
