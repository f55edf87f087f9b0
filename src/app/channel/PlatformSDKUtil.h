#pragma once

namespace app {

/// What a logout of the channel means where the player is.
struct PlatformSDKUtil {
  static bool isInEnterWin();
  static void logoutInEnterView();
  /// In the enter window the login is forgotten; elsewhere the game restarts, which gives true.
  static bool updateAfterLogout();
};

}  // namespace app
