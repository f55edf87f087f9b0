#pragma once

#include "game/state/activities/ActivityModel.h"

namespace game {

/// Where something waits in the activities hall: the red dots of its tabs and of its button.
struct DailyActUtil {
  /// Seconds of the server's day; the bounds themselves are outside.
  struct Feast {
    int start, end;
  };
  static constexpr std::array<Feast, 2> timeToEat{{{42600, 50400}, {64200, 72000}}};

  /// When the next feast begins or the running one ends.
  static double nextFeastTurn();

  /// Those that have a tab, by ascending type. A type's list ends at the first one that is over.
  static ActivityDetails liveActivities();
  /// The player's row in an activity's ranking, if any.
  static Ref<PlayerActivityRankVO> ownRank(const ActivityDetail& actInfo);

  static bool handlerDailyEnergy();
  static bool handlerFund();
  static bool handlerHoliday(const Ref<ActivityDetail>& info);
  // Of that activity, or without one of any of the type
  static bool handlerOnceCharge(const Ref<ActivityDetail>& only = {});
  static bool handlerTotalCharge(const Ref<ActivityDetail>& only = {});
  static bool handlerTotalCost(const Ref<ActivityDetail>& only = {});
  static bool handlerRecruitTip(const Ref<ActivityDetail>& info);
  static bool handlerRecruitsTip();
  static bool getRankTips(const Ref<ActivityDetail>& actInfo);
  static bool getAchiveTip(const Ref<ActivityDetail>& actInfo);
  /// Whether any activity of the type passes one of these rules.
  static bool anyOf(int type, bool (*rule)(const Ref<ActivityDetail>&));

  static bool handlerTowerTip();
  /// One of the big events runs.
  static bool dailyActShowEffect();
  static bool isBigEvent(const Ref<ActivityDetail>& info);
};

}  // namespace game
