#pragma once

namespace home {

/// Whether something waits behind a button of the main screen. They read what the models hold at
/// the moment and ask the server nothing. A rule that is one feature's alone stands with its state.
struct RedDots {
  /// What the estate allows in a day, at the player's present VIP level.
  struct EstateLimits {
    int picks = 0, offerings = 0, throws = 0, conquests = 0;
    static EstateLimits now();
  };

  // The scene
  static bool hall();
  static bool loginGift();
  static bool welfareGifts();
  static bool estate(const EstateLimits& limits);
  static bool friends();
  static bool mail();

  // The menus
  static bool campaign();
  static bool trials();
  static bool popMenu();
  static bool alliance();
};

}  // namespace home
