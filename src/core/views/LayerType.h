#pragma once

namespace core {

/// The layers under the root, the lowest first.
enum class LayerType {
  SCENE = 1,    ///< the current scene
  MENU = 2,     ///< broadcast strip, player bar and bottom menu
  WINDOW = 3,   ///< dialogs and their backdrop
  GUIDE = 4,    ///< the new player's guide
  LOADING = 5,  ///< the loading indicator and the update screens
  POP = 6,      ///< alerts, toasts and announcements
};

}  // namespace core
