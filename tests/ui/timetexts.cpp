/*
 * Checks the texts that tell how long ago something was, how much time is left, and what date and
 * time it is. The units come from a language table and the present from the managed clock, so the
 * fixture fills the one and sets the other before a text is made. Except for one count of seconds,
 * times go in as milliseconds.
 */
#include "core/Mobile.h"
#include "core/time/MaintimeMgr.h"
#include "support/ManagedTest.h"
#include "support/Tables.h"
#include "ui/utilities/OverTimeUtil.h"

namespace {

using ui::OverTimeUtil;

constexpr double Second = 1000, Minute = 60 * Second, Hour = 60 * Minute, Day = 24 * Hour;

struct TimeTexts : support::ManagedTest {
  TimeTexts() {
    const std::pair<int, const char*> words[] = {{23, "d"},   {24, "h"},    {25, "m"},
                                                 {35, "old"}, {36, " ago"}, {37, "min"}};
    for (auto& [id, word] : words) tables.add("LanguageConfig", {{"id", id}, {"desc", word}});
    tables.fill();
    core::Managers::maintimes().update(now);
  }

  const double now = 1425659400000;  // 2015-03-06 16:30 UTC
  support::Tables tables;
};

TEST_F(TimeTexts, TellHowLongAgo) {
  // The largest unit that fits is used and cut down: 3 hours less a minute are 2 hours. From 3
  // days on there is just a word, and a time in the future counts as 0 minutes.
  const std::pair<double, const char*> cases[] = {
      {30 * Second, "0min ago"}, {3 * Hour - Minute, "2h ago"}, {3 * Day - Hour, "2d ago"},
      {3 * Day, "old"},          {-5 * Minute, "0min ago"},
  };
  for (auto& [ago, text] : cases) EXPECT_EQ(OverTimeUtil::handlerTimeTxt(now - ago), text);
}

TEST_F(TimeTexts, TellWhatIsLeft) {
  struct Case {
    double left;
    const char *coarse, *clock, *words;
  };
  // Hours of the clock run past 24, as in 26:01:00, while the other two forms carry them into
  // days. Under an hour the coarse form says 0h, and it is empty once nothing is left.
  const Case cases[] = {
      {59.9 * Second, "0h", "00:00:59", "0d00h00m"},
      {Hour + 2 * Minute + 5 * Second, "1h", "01:02:05", "0d01h02m"},
      {26 * Hour + Minute, "1d", "26:01:00", "1d02h01m"},
      {100 * Hour, "4d", "100:00:00", "4d04h00m"},
      {0, "", "00:00:00", "0d00h00m"},
      {-Day, "", "00:00:00", "0d00h00m"},
  };
  for (const Case& c : cases) {
    EXPECT_EQ(OverTimeUtil::handlerDValueTime(now + c.left), c.coarse);
    EXPECT_EQ(OverTimeUtil::handlerRemainTime(now + c.left), c.clock);
    EXPECT_EQ(OverTimeUtil::handlerRemainTime2(now + c.left), c.words);
  }
  EXPECT_EQ(OverTimeUtil::handlerTimeToFormat(3661), "01:01:01");
  // Half a day is left of the 14, which is cut down to 0.
  EXPECT_EQ(OverTimeUtil::handlerOverDay(now - 13.5 * Day, 14 * Day), 0);
  EXPECT_EQ(OverTimeUtil::handlerOverDay(now, 14 * Day), 14);
}

TEST_F(TimeTexts, ShowTheServersWallClock) {
  // The offset is negative for a zone ahead of UTC: 16:30 plus 8 hours is 00:30 on the next day.
  // The zone of the device, changed in the loop, must not matter.
  core::Mobile::initTimezone(-8 * Hour);
  for (int zone : {-480, 0, 300}) {
    steps.clock->zone = zone;
    EXPECT_EQ(OverTimeUtil::handlerDate(now), "2015-03-07");
    EXPECT_EQ(OverTimeUtil::handlerTime(now), "00:30:00");
  }
}

}  // namespace
