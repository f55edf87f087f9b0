#pragma once

#include <array>

namespace game {

/// What may wait for the player, each shown by a red dot.
struct StateType {
  enum : int {
    REWARD_CENTER = 1,
    FIGHT_MAIL = 2,
    FRIEND_MAIL = 3,
    SYSTEM_MAIL = 4,
    FRIEND_NAILI = 5,  ///< stamina that friends have sent
    ARENA = 6,         ///< records of fights, like the next three
    ROB_TREASURE = 7,
    ESCORT = 8,
    UNDER_TOWN = 9,
    FRIEND_NOT_FULL = 10,
    NOTICE_UPDATE = 11,
  };
  static constexpr std::array StateArray{1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11};
  static constexpr std::array MailStateArray{2, 3, 4};
  static constexpr std::array RecordStateArray{6, 7, 8, 9};
};

}  // namespace game
