/*
 * Checks the rules of timed activities against small tables and a clock that each test can set.
 * The first tests move the clock around the opening of a window, the others feed in damage, claims
 * and purchases as the compact strings or records that the models hold. Times are in milliseconds,
 * and results that are points in time are compared with the midnight before the fixture's fixed
 * Now.
 */
#include "game/state/activities/ActivityModel.h"
#include "game/state/activities/ActivityShopData.h"
#include "game/state/activities/ActivityUtil.h"
#include "net/commands/ActivityCmd.h"
#include "support/StateTest.h"

namespace game {
namespace {

class ActivityRules : public support::StateTest {
 protected:
  static constexpr double Minute = 60000, Hour = 60 * Minute;
  // The fixed Now stands at 14:13:20 of its day, so taking that much away gives midnight.
  static constexpr double Midnight = Now - 14 * Hour - 13 * Minute - 20000;
  static void clockShows(double sinceMidnight) {
    Managers::maintimes().update(Midnight + sinceMidnight);
  }
};

// A window is given as hour, minute and length in minutes. The time that comes with the state is
// the next change: the opening while it is ahead, the end while it is open, and 0 when it is over.
TEST_F(ActivityRules, AWindowChangesAtTheFirstSecondOfItsMinutes) {
  struct Case {
    ClockWindow window;
    double now;
    int state;
    double time;
  };
  const Case cases[] = {
      {{20, 0, 30}, 20 * Hour - 1000, WindowState::AHEAD, Midnight + 20 * Hour},
      {{20, 0, 30}, 20 * Hour, WindowState::OPEN, Midnight + 20.5 * Hour},
      {{20, 0, 30}, 20.5 * Hour - 1000, WindowState::OPEN, Midnight + 20.5 * Hour},
      {{20, 0, 30}, 20.5 * Hour, WindowState::OVER, 0},
      {{23, 0, 120}, 23.9 * Hour, WindowState::OPEN, Midnight + 25 * Hour},
      {{23, 0, 120}, 0.5 * Hour, WindowState::AHEAD, Midnight + 23 * Hour},
  };
  // The window from 23:00 over 120 minutes ends at hour 25. Half an hour after midnight it is
  // ahead again, so yesterday's remainder isn't counted as open.
  for (const Case& each : cases) {
    clockShows(each.now);
    EXPECT_EQ(each.window.state().state, each.state) << each.now;
    EXPECT_EQ(each.window.state().time, each.time) << each.now;
  }
  // Hours and minutes may exceed their usual range: 44 hours and 62 minutes come out as 45:02.
  EXPECT_EQ(ActivityUtil::timeDate(44, 62), Midnight + 45 * Hour + 2 * Minute);
}

// For 6000 damage the first two bonuses are reached, and 100 + 300 + 6000 * 0.4 makes 2800. Below
// the first threshold its share still applies, so 500 gives 250. The fourth row would be reached
// by 10 damage but comes after one that isn't, and it never counts.
TEST_F(ActivityRules, DamageEarnsEveryBonusReachedAndTheShareOfTheLast) {
  rows(
      "DamageRewardConfig", {"id", "activityId", "damage", "vale", "damageRatio"},
      {{1, 1, 1000, 100, 0.5}, {2, 1, 5000, 300, 0.4}, {3, 1, 20000, 1000, 0.3}, {4, 1, 10, 7, 9}});
  for (auto [damage, reward] : {std::pair{0, 0}, {500, 250}, {1200, 700}, {6000, 2800}}) {
    EXPECT_EQ(ActivityUtil::dailyActivityReward(1, damage), reward);
  }
  EXPECT_EQ(ActivityUtil::dailyActivityReward(2, 6000), 0);
}

TEST_F(ActivityRules, TheRedDotBelievesInADeadBossOnlyAfterThreeMinutes) {
  rows("BossConfig", {"id", "openTime"}, {{1, "20_0_30"}});
  rows("DailyActivityConfig", {"id", "openLevel", "dailyAmount"}, {{1, 16, 2}});
  // At the fixed Now, 14:13, the boss's window is still closed and the player has no level for the
  // daily activity.
  EXPECT_FALSE(ActivityUtil::popActivityTip());
  for (auto [minute, lit] : {std::pair{2, true}, {3, false}}) {
    clockShows(20 * Hour + minute * Minute);
    // This marks the boss's data as loaded. Without a living boss in it the dot still burns at
    // 20:02 and goes out at 20:03.
    CmdReqMgr::instance().setCmdReq(ActivityCmd::LOAD_BOSS_INFO);
    EXPECT_EQ(ActivityUtil::popActivityTip(), lit);
  }
  setAttribute(Keys::PLAYER_LEVEL, 16);
  EXPECT_TRUE(ActivityUtil::popActivityTip()) << "a challenge is left";
}

// Only the two largest units are shown, so 25 hours and 61 seconds lose their minute. A time that
// has passed gives zeros and no negative numbers.
TEST_F(ActivityRules, CountsDownInDaysOrInHours) {
  const double now = Managers::maintimes().time();
  EXPECT_EQ(ActivityUtil::getCountDownTimeString(now + 25 * Hour + 61000), "1天1时");
  EXPECT_EQ(ActivityUtil::getCountDownTimeString(now + Hour + 100000), "1时1分");
  EXPECT_EQ(ActivityUtil::getCountDownTimeString(now - 3 * Hour), "0时0分");
}

TEST_F(ActivityRules, ReadsTiersAndOffers) {
  EXPECT_EQ(ActivityUtil::getRankInterval(5, "1_1_3,1_4_10"), 1);
  EXPECT_EQ(ActivityUtil::getRankInterval(11, "1_1_3,1_4_10"), ActivityUtil::NO_TIER);
  const auto sale = make<ActivityDetail>();
  // Tier 1 must not be found inside the 10, so whole parts have to be compared.
  sale->received = "_10_2";
  EXPECT_FALSE(ActivityUtil::isTierClaimed(*sale, 1));
  EXPECT_TRUE(ActivityUtil::isTierClaimed(*sale, 10));

  sale->rewards = "0_2001_3_50_1_20_0|0_2002_1_0_1_5_0|0_2003_1_0_1_5";
  sale->info = "0_2001_7";
  const auto offers = ActivityShopDataUtil::activityShopDataArray(*sale);
  ASSERT_EQ(offers.size(), 3u);
  // The second offer is bought twice although one is allowed, and what is left stops at 0 instead
  // of going below.
  for (int index : {0, 1, 1}) offers[index].notePurchase(*sale);
  EXPECT_EQ(offers[0].personalLeft(*sale), 2);
  // Seven were sold before and one is added, so 50 - 8 are left. The purchase becomes an entry of
  // its own in info, and the offer without a common limit leaves none.
  EXPECT_EQ(offers[0].commonLeft(*sale), 42);
  EXPECT_EQ(offers[1].personalLeft(*sale), 0);
  EXPECT_EQ(sale->info, "0_2001_7|0_2001_1");
  EXPECT_EQ(offers[2].id, 0) << "an entry that is too short";
}

// The table has two gifts and the player has taken both. On the third day the claim on gift 2 is
// struck out, while gift 1 stays claimed.
TEST_F(ActivityRules, ANewDayOffersTheLastLoginGiftAgain) {
  rows("ContinueLoginRewardConfig", {"id"}, {{1}, {2}});
  const auto model = ActivityModel::ins();
  model->playerActivity = make<PlayerActivity>();
  model->playerActivity->dailyReward = {1, 2};
  model->cLoingDays = 2;
  model->nextDay();
  EXPECT_EQ(model->playerActivity->dailyReward, std::vector{1});
  EXPECT_EQ(model->cLoingDays, 3);
}

}  // namespace
}  // namespace game
