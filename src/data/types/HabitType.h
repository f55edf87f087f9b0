#pragma once

namespace data {

/// What the program remembers for each account.
struct HabitType {
  enum : int {
    BOSS_IGNORE_REPORT = 1,
    BOSS_USE_ITEM = 2,
    ROB_IGNORE_REPORT = 3,
    FIGHT_SPEED = 4,
    SOUND_STATE = 5,
    PUSH_NOTIFICATION = 6,  ///< notification id to flag
    FRAME_RATE = 7,         ///< of `FrameRate`
    ICON_STATE = 8,
    DETECT_LAST_SCORE = 9,
    DETECT_LAST_TIME = 10,  ///< server time in ms
  };
};

/// Frames per second, as the settings offer them.
struct FrameRate {
  static constexpr double SLOWEST = 20, USUAL = 30, FASTEST = 40;
};

}  // namespace data
