#pragma once

namespace data {

/// Heights of the main screen's parts, which other screens leave free.
struct MenuConsts {
  enum : int {
    MENU_GAP = 10,
    MENU_HEIGHT = 113,     ///< the menu below
    ANNOUNCE_HEIGHT = 36,  ///< the broadcast strip
    INFO_HEIGHT = 117,     ///< the player's bar
    INFO_AND_ANNOUNCE = 153,
  };
};

}  // namespace data
