/*
 * Checks the rules behind the hall's pages without showing one: red dots, the order of tabs, the
 * daily peaches, recruiting scores, rankings and the wheel. Most tests make activities by hand,
 * with their conditions, values and info packed into strings, and some put them into the activity
 * model for the rules to read. The expected results therefore also fix how those strings are
 * split. Times are in milliseconds and count from the fixed Now or from midnight.
 */
#include "features/hall/HallTabs.h"
#include "features/hall/race/RankWindows.h"
#include "features/hall/recruit/RecruitTexts.h"
#include "features/hall/wheel/Wheel.h"
#include "game/state/activities/ActivityDetailUtil.h"
#include "game/state/activities/DailyActUtil.h"
#include "support/StateTest.h"

namespace features::hall {
namespace {

class HallRules : public support::StateTest {
 protected:
  static constexpr double Hour = 3600000;

  static Ref<ActivityDetail> activity(int type, std::string conditions = "",
                                      std::string values = "") {
    const auto made = make<ActivityDetail>();
    // The id equals the type, so two activities of one type need different ids set by hand. The
    // end lies an hour ahead, which makes the activity a running one unless a test changes it.
    made->activityId = made->type = type;
    made->endTime = Now + Hour;
    made->rewards = "2_1_1";
    made->conditions = std::move(conditions);
    made->values = std::move(values);
    return made;
  }
};

TEST_F(HallRules, ATierHasItsDotFromItsBoundOnUntilItIsClaimed) {
  struct Case {
    int type;
    const char *conditions, *values, *received;
    bool dot;
  };
  // Bounds are inclusive: 1000 of 1000 gives the dot and 999 does not. A received "_1" clears it,
  // but "_10" must not be taken for tier 1. Empty conditions or values give no dot.
  for (const Case& each : {Case{3, "3_100_500", "0_100", "", true},
                           {3, "3_100_500", "0_7_500", "_10", true},
                           {3, "3_100_500", "200_501", "", false},
                           {3, "3_100_500", "", "", false},
                           {4, "4_1000_1000", "0_1000", "", true},
                           {5, "5_1000_1000", "0_999", "", false},
                           {2, "1_30", "0_30", "", true},
                           {2, "1_30", "0_30", "_1", false},
                           {2, "", "0_30", "", false}}) {
    const auto detail = activity(each.type, each.conditions, each.values);
    detail->received = each.received;
    ActivityModel::ins()->updateActivityDetail({detail});
    EXPECT_EQ(hasRedDot(hallTabs().back()), each.dot) << each.conditions << " " << each.values;
  }
}

TEST_F(HallRules, EachFeastServesOnePeach) {
  // 42600000 ms is 11:50 in the morning. That exact moment is still too early, and one second
  // later the peach is served.
  const double midnight = Mobile::configServerDate(0, 0, 0, 0), opening = 42600000;
  const auto record = ActivityModel::ins()->playerActivity = make<PlayerActivity>();
  const auto served = [&](double eaten, double now) {
    // An offset below zero falls on the day before: -4 hours is yesterday at 20:00. A peach eaten
    // at 12:00 blocks 13:00 but not 18:00, which belongs to the next feast.
    record->eatDate = midnight + eaten;
    Managers::maintimes().update(midnight + now);
    return DailyActUtil::handlerDailyEnergy();
  };
  EXPECT_FALSE(served(-4 * Hour, opening));
  EXPECT_TRUE(served(-4 * Hour, opening + 1000));
  EXPECT_FALSE(served(12 * Hour, 13 * Hour));
  EXPECT_TRUE(served(12 * Hour, 18 * Hour));
}

TEST_F(HallRules, TabsFollowTheTypesAndAGroupEndsAtItsFirstEndedActivity) {
  const auto ended = activity(3), behindIt = activity(3);
  ended->endTime = Now - 1;
  // It is still running and has its own id, yet gets no tab because an ended activity of its type
  // stands before it.
  behindIt->activityId = 33;
  ActivityModel::ins()->updateActivityDetail(
      {activity(10), ended, behindIt, activity(6, "4_1_1"), activity(7), activity(11)});
  std::vector<std::pair<int, int>> tabs;
  for (const HallTab& tab : hallTabs()) tabs.emplace_back(tab.kind, skinNumberOf(tab));
  EXPECT_EQ(tabs,
            (decltype(tabs){
                {100, 1}, {101, 2}, {102, 3}, {103, 4}, {106, 20}, {6, 14}, {7, 12}, {105, 19}}));
  // A wish that matches no present tab falls back to the first one. A newly made activity does not
  // match, though its type and id are the same.
  EXPECT_EQ(openingTab(box(HallTab{7, activity(7)})).kind, 100);
  EXPECT_EQ(openingTab(box(HallTab{104})).kind, 100);
}

TEST_F(HallRules, ScoreEarnsDrawsAndMovesTheTarget) {
  rows("LanguageConfig", {"id", "desc"},
       {{8565, "reward #1"}, {8566, "rank #1"}, {8567, "draw #1"}});
  const auto recruiting = activity(9, "", "0_5_0_3_10_0_1_0");
  // In 100012 the first digit is the kind and the rest the id, which gives card 12. Likewise
  // 50_300045_2 means that a score of 50 earns two of item 45 of kind 3.
  recruiting->info = "100012_1|100013_1,10,100,50_300045_2,80";
  const RecruitInfos infos = ActivityDetailUtil::getRecruitInfos(recruiting);
  EXPECT_EQ(infos.cards, (std::vector{12, 13}));
  EXPECT_EQ(infos.scoreRewards.at(0).goods.at(0), (RewardVO{3, 45, 2}));
  EXPECT_EQ(ActivityDetailUtil::recruitPurpleTimes(recruiting), 8);
  // The text names what is missing to the next goal: 49 lacks 1 of 50, 50 lacks 30 of 80, 199
  // lacks 1 of 200, and 200 lacks 100 of 300.
  for (auto [score, target] :
       {std::pair{49, "reward 1"}, {50, "rank 30"}, {199, "draw 1"}, {200, "draw 100"}}) {
    recruiting->value2 = score;
    EXPECT_EQ(RecruitTexts::target(recruiting), target);
    EXPECT_EQ(ActivityDetailUtil::isRecruitFreeIntegral(recruiting), score >= 200);
  }
  EXPECT_TRUE(ActivityDetailUtil::isRecruitFreeTime(activity(9)));
  EXPECT_FALSE(ActivityDetailUtil::isRecruitFreeTime(activity(9, "", "0_5")));
}

TEST_F(HallRules, LeadersAreAtMostHalfOfARanking) {
  ActivityRanking ranking;
  // Half of five is two, so ranks 1 and 2 lead while 3 stays with the others, which follow in
  // rising order.
  for (const int rank : {2, 1, 5, 0, 3})
    ranking.emplace_back(make<PlayerActivityRankVO>())->rank = rank;
  std::string places;
  for (const RacePlace& place : RankActivityRankWin::placesOf(ranking))
    places += std::to_string(place.vo->rank) + (place.isThree ? "* " : " ");
  EXPECT_EQ(places, "2* 1* 0 3 5 ");
}

TEST_F(HallRules, TheHighlightSlowsDownOntoItsTarget) {
  struct Case {
    int from, target, overshoot, steps, lastWait;
  };
  // Places go round in tens, so the step count must end on the target: 0 + 64 stops on 4, and 7 +
  // 72 = 79 stops on 9.
  for (const Case& each : {Case{0, 4, 2, 50 + 7 + 7, 330}, {7, 9, 0, 3 + 50 + 10 + 9, 430}}) {
    const auto steps = Wheel::roll(each.from, each.target, each.overshoot);
    EXPECT_EQ(std::ssize(steps), each.steps);
    EXPECT_EQ(steps.front(), (Wheel::Step{each.from + 1, 0}));
    EXPECT_EQ(steps.back(), (Wheel::Step{each.target, each.lastWait}));
  }
  EXPECT_EQ(Wheel::matchReward2(2), 9);
  EXPECT_EQ(Wheel::matchReward2(10), 6);
}

TEST_F(HallRules, SpinsAreCountedUpToTheLimitAndEarnFreeOnes) {
  constants({{281, 10}});
  const auto wheel = activity(10, "", "0_3_0_0");
  wheel->info = "2004_1,1_3_50_0_20_100,5";
  for (const int free : {1, 0, 1, 0}) {
    EXPECT_EQ(Wheel(*wheel).freeSpinsLeft(), free) << wheel->values;
    // The count is written into the activity's own strings, so each pass has to build a new Wheel
    // to read it.
    Wheel::countSpins(*wheel, 1);
  }
  // After four spins the third number has stopped at 3, while the score has grown by 10 for each
  // spin, to 40.
  EXPECT_EQ(wheel->values, "0_3_3_1");
  EXPECT_EQ(wheel->value2, 40);
  EXPECT_FALSE(Wheel(*wheel).prize(2));
}

}  // namespace
}  // namespace features::hall
