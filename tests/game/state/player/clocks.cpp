/*
 * Checks the daily reset, the callbacks at set times of day and the sum that tells when energy is
 * full. The clock is moved by hand and the steps then let the timers notice.
 */
#include "game/state/player/ReplyTimeUtil.h"
#include "game/state/player/StatusTimeMgr.h"
#include "game/state/player/TimeToRefreshMgr.h"
#include "support/ManagedTest.h"

namespace game {
namespace {

struct DailyClocks : support::ManagedTest {
  static constexpr double Minute = 60000, Hour = 60 * Minute, Day = 24 * Hour;
  // Midnight at eight hours ahead of UTC, hence the eight hours taken off a whole number of days.
  static constexpr double Midnight = 16000 * Day - 8 * Hour;

  DailyClocks() { Mobile::initTimezone(-8 * Hour); }
  ~DailyClocks() override { Mobile::initTimezone(_zone); }
  void setTime(double sinceMidnight) {
    Managers::maintimes().update(Midnight + sinceMidnight);
    steps.run(200);
  }

 private:
  const double _zone = Mobile::serverTimezoneOffset();
};

TEST_F(DailyClocks, ResetAtTheEndOfEachServerDay) {
  TimeToRefreshMgr& reset = TimeToRefreshMgr::instance();
  setTime(12 * Hour);
  reset.initRefreshTimer();
  EXPECT_EQ(reset.nextReset(), Midnight + Day - 1);
  // The 200 ms of steps carry the clock over midnight, so the next reset is already a day later.
  setTime(Day - 100);
  EXPECT_EQ(reset.nextReset(), Midnight + 2 * Day - 1);
  setTime(2 * Day - 2 * Minute);  // a login this late still waits for this midnight
  reset.initRefreshTimer();
  EXPECT_EQ(reset.nextReset(), Midnight + 2 * Day - 1);
}

TEST_F(DailyClocks, CallBackEveryDayAndCatchUp) {
  StatusTimeMgr& clocks = StatusTimeMgr::instance();
  std::string calls;
  const Callback<> early = [&] { calls += "e"; }, late = [&] { calls += "l"; };
  setTime(21 * Hour);
  clocks.addCheckStatus(20, 30, early);
  clocks.addCheckStatus(20, 30, early);
  // Minutes may exceed an hour: 20:95 is 21:35.
  clocks.addCheckStatus(20, 95, late);
  setTime(21 * Hour + 34 * Minute);
  EXPECT_EQ(calls, "ee");
  setTime(21 * Hour + 35 * Minute);
  EXPECT_EQ(calls, "eel");

  // Takes away one of the two equal entries. The other one is called for both evenings passed by
  // day 3.
  clocks.removeCheckStatus(20, 30, early);
  clocks.removeCheckStatus(20, 95, late);
  setTime(3 * Day);
  EXPECT_EQ(calls, "eelee");
}

TEST_F(DailyClocks, TellWhenEnergyIsBack) {
  EXPECT_EQ(ReplyTimeUtil::calTime(5, 360, 1).full, 360005);
  EXPECT_EQ(ReplyTimeUtil::calTime(5, 360, 3).nextPoint, 360005);
  EXPECT_EQ(ReplyTimeUtil::calTime(5, 360, 3).full, 1080005);
}

}  // namespace
}  // namespace game
