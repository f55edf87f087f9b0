#pragma once

#include "game/state/activities/ActivityConfigs.h"
#include "game/state/activities/ActivityTypes.h"
#include "records/Activities.h"

namespace game {

/// Where the clock stands to one of today's windows.
struct WindowState {
  enum : int { AHEAD = -1, OPEN = 0, OVER = 1 };
  int state = OVER;
  double time = 0;   ///< of the next change: its start, its end, or 0 when it is over
  double start = 0;  ///< today's
};

/// A part of every day on the server's clock, from its start up to, not including, its end.
struct ClockWindow {
  int hour = 0, minute = 0;
  int minutes = 0;  ///< its length

  /// Today's instant that many minutes after the start.
  double after(int passed) const;
  double start() const { return after(0); }
  double end() const { return after(minutes); }
  WindowState state() const;
  bool isOpen() const { return state().state == WindowState::OPEN; }
};

/// Whether one of a day's windows runs, and until when that stays so.
struct Phase {
  bool isOpen = false;
  double end = 0;  ///< 0 without any window
};
/// By the server's clock. After the last window comes tomorrow's first.
Phase phaseOf(const std::vector<ClockWindow>& windows);

/// The rules of activities: what is open when, what damage earns, and the tiers in their texts.
/// An id without a row is never open and earns nothing.
struct ActivityUtil {
  static constexpr double DAY = 86400000;
  static constexpr int NO_TIER = -1;

  // The clock
  /// Without a `date` it is now. A window that runs past midnight ends with the day.
  static WindowState timeState(std::optional<double> date, int startHour, int startMin,
                               int durationMin);
  /// Today's instant of that clock time; too many minutes and hours carry over.
  static double timeDate(int hour, int minute);
  /// The free windows of a challenge, in the order of the day.
  static std::vector<ClockWindow> dailyWindows(int id);
  static std::vector<ClockWindow> bossWindows();
  static ClockWindow bossWindow(int id = ActivityType::ACTIVITY_BOSS_ID);
  static bool dailyActivityOpenState(int id);
  static bool bossOpenState(int id) { return bossWindow(id).isOpen(); }

  // Daily challenges and the world boss
  /// The row of the one boss; one of zeros where the table lacks it.
  static Ref<BossConfig> boss();
  /// The same for a daily challenge.
  static Ref<DailyActivityConfig> challenge(int id);
  /// One entry a wave.
  static std::vector<int> getDailyNpcLength(int activityId);
  static std::vector<int> getBossNpcLength(int bossId);
  static std::vector<Ref<DamageRewardConfig>> damageTiers(int id);
  static int dailyActivityReward(int id, int damage);
  /// Today's, without tickets; never below 0.
  static int challengesLeft(int id);
  static int ticketCount(int id);
  /// Attempts and tickets.
  static int entriesLeft(int id);

  // Red dots
  static bool dailyActivityTip();
  static bool popActivityTip();
  /// Has the red dot looked at again each day, shortly after the boss comes and after it goes.
  static void bossOpenStatusCheck();
  static bool hasOnLineAwardGet();

  // What the operators run
  static bool giftIsGet(const ActivityDetail& info) { return !info.received.empty(); }
  /// Tiers are numbered from 1.
  static bool isTierClaimed(const ActivityDetail& info, int tier);
  /// "kind_low_high" as its two bounds.
  static std::array<std::string, 2> handlerActivityConditions(std::string_view str);
  /// The index of the first tier that holds the rank, or `NO_TIER`.
  static int getRankInterval(int rank, std::string_view conditions);
  /// Replaces one of the fields of `values`, counted from 0; missing ones before it become empty.
  static void setValue(ActivityDetail& info, std::size_t index, int value);
  /// The end of the counting, then the end of the claiming, then 0.
  static double getCountDownTime(const ActivityDetail& activityDetail);
  static std::string getCountDownTimeString(double time);
};

}  // namespace game
