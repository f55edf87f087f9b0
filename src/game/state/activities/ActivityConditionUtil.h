#pragma once

#include "game/Words.h"
#include "records/Activities.h"

namespace game {

/// One tier of an activity that the server runs.
struct ActivityTier {
  int activityId = 0;
  int number = 0;  ///< from 1
  int kind = 0;    ///< what it measures
  int from = 0, to = 0;
  std::string rewards = {};
  int activityType = 0;
  int progress = 0;      ///< the player's level, power or total
  bool reached = false;  ///< by the player's `values`; ranks are not among them
  bool claimed = false;

  bool isClaimable() const { return reached && !claimed; }
  /// "1" or "4-10".
  std::string range() const;
};

/// Reads the conditions of an activity.
struct ActivityConditionUtil {
  static constexpr int NO_SKIN = -1;

  /// That of its first tier.
  static int kindOf(const ActivityDetail& info);
  /// One for each tier of goods; one without a condition is never reached.
  static std::vector<ActivityTier> tiersOf(const ActivityDetail& info);
  /// The player's level, power or total.
  static int progressOf(const ActivityDetail& info);

  /// The number of the tab's skin, where that depends on the condition.
  static int getActivityIndex(int type, int condition);
  /// Where a kind stands among those that a rank race can have, from 0.
  static std::optional<int> raceIndex(int condition);
  static void setTitleByCondition(const Ref<Clip>& mc, int condition);
};

}  // namespace game
