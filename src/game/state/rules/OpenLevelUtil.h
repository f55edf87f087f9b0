#pragma once

#include "data/types/ConstantType.h"
#include "game/Words.h"

namespace game {

/// The gates of features. A feature's id is the constant that holds its level; without one it is
/// open.
struct OpenLevelUtil {
  static constexpr int SHIELD_LEVEL = 1000;  ///< from here on a feature is closed for good
  static constexpr int OPENS_AT_TEXT = 1;

  static int getOpenLevel(int id) { return constant(id); }
  /// For any value that a constant sets a threshold for: a level, a VIP level, stars.
  static bool isOpen(double level, int id) { return level >= getOpenLevel(id); }
  /// By the player's level. The tip's text is given the level.
  static bool isOpened(int id, bool showTip = true, int tipTextId = OPENS_AT_TEXT);
};

}  // namespace game
