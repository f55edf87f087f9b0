#pragma once

#include "game/Words.h"

namespace home {

/// Where the ids of tables lead. Callers go through `LevelOpenMgr` and `UIModelIDUtil`.
struct Jumps {
  /// By the constant that holds the feature's level; to the main screen for any other.
  static void toFeature(int featureId);
  /// By `UIModelIDType`; any other id opens nothing.
  static void toUi(int uiId, const Value& data);
};

}  // namespace home
