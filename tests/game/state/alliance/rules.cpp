/*
 * Checks the alliance's countdowns, building levels, welfare, beast, altar skills and task list.
 * Each test puts records into the shared AllianceModel through its update methods and reads the
 * result through AllianceUtil, which works on that model and on the tables. The constructor
 * supplies building levels 1 to 3 and the highest level, 3, and some tests add a table of their
 * own.
 */
#include "data/types/ConstantType.h"
#include "game/state/alliance/AllianceUtil.h"
#include "support/StateTest.h"

namespace {

using namespace game;
using testing::ElementsAre;
using testing::IsEmpty;

struct AllianceRules : support::StateTest {
  static constexpr double Minute = 60000, Hour = 60 * Minute;
  static constexpr double Midnight = Now - 14 * Hour - 13 * Minute - 20000;

  AllianceRules() {
    // The rows are out of order on purpose of the checks below: results have to follow the ids and
    // not the order in the table.
    rows("AllianceBuildConfig", {"id", "capacity", "costFund", "buildCostFund", "rewardGold"},
         {{3, 2, 900, 90, 300}, {1, 1, 500, 50, 0}, {2, 2, 700, 70, 100}});
    constants({{ConstantType::ALLAINCE_BUILDING_MX_LEVEL, 3}});
  }
  void addMember(double id) {
    auto member = make<AllianceMemberVO>();
    member->playerId = id;
    member->allianceTitle = AllianceTitleType::NORMAL;
    model->updateMember({member});
  }
  static Ref<AllianceTaskVO> task(int id) {
    auto made = make<AllianceTaskVO>();
    made->taskId = id;
    return made;
  }

  const Ref<AllianceModel> model = AllianceModel::instance();
};

// The shorter countdown runs to the next even hour. At 22:00 sharp it already aims at 24:00, while
// about a second earlier it still aims at 22:00. The other one always ends in the last millisecond
// of the day.
TEST_F(AllianceRules, CountsDownOnTheServersClock) {
  const std::pair<double, double> evenHours[] = {
      {0, 2}, {1.5, 2}, {21.9997, 22}, {22, 24}, {23.9997, 24}};
  for (auto [hour, next] : evenHours) {
    // The product is rounded because the clock is meant to show whole milliseconds.
    Managers::maintimes().update(Midnight + std::round(hour * Hour));
    EXPECT_EQ(AllianceUtil::getSnapCountDownTime(), Midnight + next * Hour) << hour;
    EXPECT_EQ(AllianceUtil::getRankCountDownTime(), Midnight + 24 * Hour - 1) << hour;
  }
}

TEST_F(AllianceRules, CoolsDownForAnHourAfterAQuit) {
  // The hour is over at its last millisecond exactly: one millisecond less and the player still
  // has to wait.
  EXPECT_TRUE(AllianceUtil::isInQuitAllianceCD(Now - Hour + 1));
  EXPECT_FALSE(AllianceUtil::isInQuitAllianceCD(Now - Hour));
  // A quit time of 0 stands for no quit at all. With the clock at one second, a plain subtraction
  // would report a quit within the hour.
  Managers::maintimes().update(1000);
  EXPECT_FALSE(AllianceUtil::isInQuitAllianceCD(0));
}

// Level 1 has no gold to give and isn't listed. The final target needs both the highest main city
// and as many members as its capacity, 2, so the test takes away first the one and then the other.
TEST_F(AllianceRules, ListsEveryWelfareTargetAndWantsAFullAllianceForTheLast) {
  model->updateWelfareList(2);
  EXPECT_THAT(AllianceUtil::getAllianceWelfareList(),
              ElementsAre(AllianceWelfareTarget{2, true}, AllianceWelfareTarget{3, false}));
  addMember(1);
  model->updateBuildInfo({{BuildingType::MAIN_CITY, 3}});
  EXPECT_FALSE(AllianceUtil::isArriveFinalTarget());
  addMember(2);
  EXPECT_TRUE(AllianceUtil::isArriveFinalTarget());
  model->updateBuildInfo({{BuildingType::MAIN_CITY, 2}});
  EXPECT_FALSE(AllianceUtil::isArriveFinalTarget());
}

// Building 4 is the only one below level 2 and holds the main city back until it is raised.
// Building 2 already has the highest level and stays at 3, and building 5 was never told, so
// raising it leaves it at 0.
TEST_F(AllianceRules, RaisesKnownBuildingsUpToTheHighestLevel) {
  model->updateBuildInfo({{0, 2}, {1, 2}, {2, 3}, {3, 2}, {4, 1}});
  EXPECT_FALSE(AllianceUtil::canUpgradeMainCity());
  for (int type : {2, 4, 5}) model->upgradeBuildingByType(type);
  EXPECT_TRUE(AllianceUtil::canUpgradeMainCity());
  EXPECT_EQ(model->getBuildingLevel(2), 3);
  EXPECT_EQ(model->getBuildingLevel(5), 0);
  // The main city is paid from costFund, another building from buildCostFund of the same row. A
  // level without a row costs 0.
  EXPECT_EQ(AllianceUtil::getUpgradeBuildingCost(2, BuildingType::MAIN_CITY), 700);
  EXPECT_EQ(AllianceUtil::getUpgradeBuildingCost(2, BuildingType::MAGIC_ALTAR), 70);
  EXPECT_EQ(AllianceUtil::getUpgradeBuildingCost(9, BuildingType::MAIN_CITY), 0);
}

// The beast may be walked twice and fed five times a day. It is marked while a walk is left, or
// while a feeding is left and isFeed isn't set: with 2 walks and 4 feedings the flag alone
// decides.
TEST_F(AllianceRules, MarksTheBeastWhileItCanBeWalkedOrFed) {
  rows("AllianceBossRewardConfig", {"id", "stroll", "dailyTime"}, {{1, 2, 5}});
  model->updateBuildInfo({{BuildingType::DEITY_BEAST, 1}});
  EXPECT_FALSE(AllianceUtil::popAllianceDeityBeastTip());
  const struct {
    int strolls, feeds;
    bool fed, marked;
  } cases[] = {{1, 5, true, true}, {2, 4, false, true}, {2, 4, true, false}, {2, 5, false, false}};
  for (const auto& each : cases) {
    auto beast = make<DeityBeastVO>();
    beast->strollTimes = each.strolls;
    beast->feedTimes = each.feeds;
    beast->isFeed = each.fed;
    model->updateDeityBeast(beast);
    // The index of the case is printed when the check fails.
    EXPECT_EQ(AllianceUtil::popAllianceDeityBeastTip(), each.marked) << &each - cases;
  }
}

TEST_F(AllianceRules, CountsOnlyTheSkillsThatTheAltarOpens) {
  rows("AllianceTechConfig", {"id", "openLevel", "attrKey"},
       {{1, 1, 100}, {2, 2, 102}, {3, 3, 103}});
  // Without an altar no skill is open.
  EXPECT_THAT(AllianceUtil::getAltarSkillList(), IsEmpty());
  model->updateBuildInfo({{BuildingType::MAGIC_ALTAR, 2}});
  model->updateSkillList({{100, 4}, {102, 1}, {103, 9}}, {});
  // The list starts with the skill that opened last.
  EXPECT_EQ(AllianceUtil::getAltarSkillList().front()->id, 2);
  // The altar of level 2 opens skills 100 and 102, which makes 4 + 1. The 9 levels of skill 103
  // are left out because it needs altar level 3.
  EXPECT_EQ(AllianceUtil::getLearnedAltarSkillLevel(), 5);
}

// Deleting a task leaves its slot empty, so the others keep their index and the size stays 3. Of
// the two tasks with id 7, the lookup by id gives the one in slot 1, the index lookup gives slot
// 2, and a single update replaces the one in slot 1.
TEST_F(AllianceRules, FindsTasksAmongTwinsAndGaps) {
  const auto first = task(7);
  model->updateTaskList({task(5), first, task(7)});
  AllianceUtil::deleteTaskById(5);
  EXPECT_EQ(AllianceUtil::getTaskById(7), first);
  EXPECT_EQ(AllianceUtil::getTaskIndexById(7), 2);
  EXPECT_EQ(AllianceUtil::getTaskIndexById(5), -1);
  model->updateTaskList(task(7));
  EXPECT_NE(AllianceUtil::getTaskArr()[1], first);
  EXPECT_EQ(AllianceUtil::getTaskArr().size(), 3u);
}

}  // namespace
