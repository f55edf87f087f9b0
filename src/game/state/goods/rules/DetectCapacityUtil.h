#pragma once

#include <vector>

namespace game {

/// The check of the player's power measures the items of `DetectCapacityType` against the best that
/// the player's level allows.
struct DetectCapacityUtil {
  static constexpr int NOT_LOADED = -1;

  /// The items that are open, ascending.
  static std::vector<int> needDetectId();
  /// What the player has reached. While the list that tells it is missing, that is `NOT_LOADED`,
  /// and with `sendCmd` the list is asked for.
  static int getDetectResultById(int id, bool sendCmd = false, bool showLoading = true);
  /// How many heroes or pieces the item sums over, where its best value is that of one.
  static int getBestResultScale(int detectId);
  /// By the device's own calendar.
  static bool isCheckToday();
  /// All windows close. With `detect` the check starts at once.
  static void openDetectView(bool detect = false);
};

}  // namespace game
