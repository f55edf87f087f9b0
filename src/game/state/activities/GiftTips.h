#pragma once

namespace game {

/// What the player has still to get of each kind of gift. Until the server has told of the gifts,
/// none is due.
struct GiftTips {
  enum class State {
    ALL_CLAIMED,
    WAITING,  ///< some are left, none can be claimed yet
    DUE,
  };

  static State level();
  /// For the days of login since the server opened.
  static State opening();
  static State online();
  /// For the days of login in a row.
  static State continuousLogin();
};

}  // namespace game
