#pragma once

#include "core/Contracts.h"

namespace app {

/// The phone's back key, and questions that end or restart the game.
class AndroidUtil {
 public:
  /// Calls back for every key while the app is active. The back key then no longer leaves it.
  static void addBackListener(core::Callback<int> callBack);
  static void removeBackListener();

  // Each calls back with whether the player agreed.
  static void manageAccountView(core::Callback<bool> callBack);
  static void showExitView(core::Callback<bool> callBack);
  static void sdkErrorView();
};

}  // namespace app
