#pragma once

namespace game {

/// What a scene's `getMenuProxy` may list.
struct MenuParts {
  enum : int {
    POST = 1,  ///< the broadcast strip
    INFO = 2,  ///< the player bar
    MENU = 3,  ///< the bottom menu
  };
};

}  // namespace game
