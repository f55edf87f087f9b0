/*
 * Checks the server's calendar, the application descriptor, and the placing of the root on screens
 * of several sizes. Time tests convert between instants in milliseconds and fields of the server's
 * wall clock, printed as text for comparison. Viewport tests set a device size first and then ask
 * the system manager to scale and centre the root in it. The last test follows when memory hints
 * are printed and collection is requested.
 */
#include <gmock/gmock.h>

#include "core/time/MaintimeMgr.h"
#include "support/Folders.h"
#include "support/ScreenTest.h"

namespace {

using namespace core;
using testing::ElementsAre;
using testing::HasSubstr;

constexpr double Hour = 3600000;

struct MobileTest : support::ScreenTest {
  // The offset is what must be added to server time to get UTC, so -8 hours means a clock 8 hours
  // ahead. It is static and therefore reset afterwards.
  MobileTest() { Mobile::initTimezone(-8 * Hour); }
  ~MobileTest() override { Mobile::initTimezone(0); }
};

// Months count from 0 and weekdays from Sunday as 0, so "2014-2-5 (3)" is Wednesday, 5 March.
std::string text(const ServerDate& at) {
  return std::to_string(at.year) + "-" + std::to_string(at.month) + "-" + std::to_string(at.date) +
         " (" + std::to_string(at.day) + ") " + std::to_string(at.hours) + ":" +
         std::to_string(at.minutes) + ":" + std::to_string(at.seconds) + "." +
         std::to_string(at.milliseconds);
}

TEST_F(MobileTest, ReadsTheServersWallClockInAnyZone) {
  // The device is 2 hours ahead of UTC and the server 8, which gives -8 + 2 = -6 hours between
  // them. The device's zone must not affect the dates below.
  steps.clock->zone = -120;
  EXPECT_EQ(Mobile::getLocalJetlag(), -6 * Hour);
  // Instant 0 is 8:00 on the server. One millisecond before its midnight falls into the previous
  // year, and 2016 has its leap day. NaN gives the epoch with all clock fields 0, without the
  // shift of 8 hours.
  const std::pair<double, const char*> cases[] = {
      {0, "1970-0-1 (4) 8:0:0.0"},
      {-1, "1970-0-1 (4) 7:59:59.999"},
      {-8 * Hour - 1, "1969-11-31 (3) 23:59:59.999"},
      {1393977600000 + 7 * 60000 + 6005, "2014-2-5 (3) 8:7:6.5"},
      {1456675200000, "2016-1-29 (1) 0:0:0.0"},
      {NAN, "1970-0-1 (4) 0:0:0.0"},
  };
  for (auto [time, shown] : cases) EXPECT_EQ(text(Mobile::fixTimezone(time)), shown);
}

TEST_F(MobileTest, BuildsInstantsFromTheServersWallClock) {
  // Sets the current time to instant 0, 8:00 on the server, from which omitted fields are taken.
  // Thus minute 30 alone means 8:30 there, half an hour after the epoch.
  Managers::maintimes().update(0);
  EXPECT_EQ(Mobile::configServerDate(0, 0, 0, 0), -8 * Hour);
  EXPECT_EQ(Mobile::configServerDate(999, 59, 59, 23), 16 * Hour - 1);
  EXPECT_EQ(Mobile::configServerDate(NAN, NAN, 30), 0.5 * Hour);
  // On a 30th of January: the date counts in the month given with it
  const double january = Mobile::transTime(0, 0, 0, 0, 0, 30, 0, 2014);
  EXPECT_EQ(text(Mobile::fixTimezone(january)), "2014-0-30 (4) 0:0:0.0");
  // NaN keeps a field. Setting the month before the date would turn 30 January into 30 February,
  // which rolls into March; the result has to be 5 February.
  EXPECT_EQ(text(Mobile::fixTimezone(Mobile::transTime(january, NAN, NAN, NAN, NAN, 5, 1))),
            "2014-1-5 (3) 0:0:0.0");
  // Fields beyond their range carry over: month 12 is January of the next year, and hour 25 on the
  // 30th is 1:00 on the 31st.
  EXPECT_EQ(text(Mobile::fixTimezone(Mobile::transTime(january, NAN, NAN, NAN, 25, NAN, 12))),
            "2015-0-31 (6) 1:0:0.0");
}

TEST_F(MobileTest, KnowsTheApplicationFromItsDescriptor) {
  support::Folders folders;
  folders.put("application/application.xml",
              "<application><id>com.game</id><versionNumber>1.2.3</versionNumber>"
              "<name><text xml:lang='zh'>英雄</text><text xml:lang='en'>Heroes</text></name>"
              "</application>");
  Mobile::initConfig(false, true);
  EXPECT_EQ(Mobile::appId(), "com.game");
  EXPECT_EQ(Mobile::appName(), "英雄");
  EXPECT_EQ(Mobile::version(), "1.2.3");
  // Each part takes three decimal digits: 1 * 1000000 + 2 * 1000 + 3. A version of two parts gives
  // NaN, as the second descriptor shows.
  EXPECT_EQ(Mobile::versionNumber(), 1002003);
  EXPECT_TRUE(Mobile::isMobile());

  folders.put("application/application.xml",
              "<application><name>Heroes</name><versionNumber>1.2</versionNumber></application>");
  // The descriptor is read again here, so the new file replaces the values of the first.
  Mobile::initConfig(false, false);
  EXPECT_EQ(Mobile::appName(), "Heroes");
  EXPECT_TRUE(std::isnan(Mobile::versionNumber()));
  EXPECT_FALSE(Mobile::isMobile());
}

struct ViewPort : support::ScreenTest {
  SystemMgr& systems = Managers::systems();
};

TEST_F(ViewPort, StandsInTheMiddleOfTheScreen) {
  Mobile::initDevice(1080, 1920);
  systems.init(1.6875, 640, 960);
  systems.revertViewPort();
  // At scale 1.6875 the 640 × 960 root covers 1080 × 1620, which leaves (1920 - 1620) / 2 = 150
  // above it. The scroll rectangle stays in unscaled units.
  EXPECT_EQ(root->getBounds(stage.get()), (runtime::Rect{0, 150, 1080, 1620}));
  EXPECT_EQ(root->scrollRect(), (runtime::Rect{0, 0, 640, 960}));

  Mobile::initDevice(1536, 2048);
  // Now the height fits exactly and the width is about 1365.3, so (1536 - 1365.3) / 2 is rounded
  // down to 85.
  systems.setViewPort(2048.0 / 960);
  EXPECT_EQ(root->x(), 85);
  EXPECT_EQ(root->y(), 0);
}

TEST_F(ViewPort, GrowsForABattleAndReverts) {
  Mobile::initDevice(640, 1136);
  systems.setViewPort(NAN, NAN, 1100, NAN, 36);
  EXPECT_EQ(Mobile::rootHeight(), 1100);
  EXPECT_EQ(root->y(), 36);
  root->setY(-300);  // pushed up by the keyboard
  // Without arguments the height of 1100 stays, but the given offset does not: the root is centred
  // again at (1136 - 1100) / 2 = 18. Reverting restores 960, hence 176 / 2 = 88.
  systems.setViewPort();
  EXPECT_EQ(root->y(), 18);
  systems.revertViewPort();
  EXPECT_EQ(Mobile::rootHeight(), 960);
  EXPECT_EQ(root->y(), 88);
}

TEST_F(ViewPort, HintsAtFreeMemoryOnceInAWhile) {
  systems.attemptGC();
  steps.run(50);
  // Comes too soon after the first attempt and prints nothing.
  systems.attemptGC();
  EXPECT_EQ(printed().size(), 1u);
  steps.run(100);
  std::vector<std::string> freed;
  links().collectMemory = [&](const Links::Paths* paths) { freed = *paths; };
  const Links::Paths unused{"a.img"};
  // The forced call hands its paths to the link and prints its own line before the usual hint.
  systems.forceGC(&unused);
  EXPECT_THAT(freed, ElementsAre("a.img"));
  EXPECT_THAT(printed(), ElementsAre(HasSubstr("0.75"), "==》强制垃圾回收 ===========！！！",
                                     HasSubstr("0.75")));
}

}  // namespace
