/*
 * Checks the scores, reward tiers and claims of the daily tasks. The fixture sets up small tables
 * and a player of level 10; load() then answers with counts as "task_times" joined by bars and
 * with the tiers already received, and the tests read the results from DailyTaskUtil and the
 * model.
 */
#include "features/tasks/DailyTaskController.h"
#include "game/state/tasks/DailyTaskModel.h"
#include "game/state/tasks/DailyTaskUtil.h"
#include "net/commands/DailyTaskCmd.h"
#include "support/StateTest.h"

namespace features::tasks {
namespace {

struct DailyTasks : support::StateTest {
  DailyTasks() {
    constants({{294, 120}, {295, 8}, {1, 50}});
    // openLevel names a constant, not a level: 295 stands for level 8 and 1 for level 50. At level
    // 10 tasks 1 and 2 are open and task 3 is not.
    rows("DailyTaskConfig", {"id", "amount", "openLevel", "score"},
         {{1, 2, 295, 10}, {2, 1, 295, 20}, {3, 1, 1, 30}});
    rows("DailyTaskRewardConfig", {"id", "amount"}, {{1, 50}, {10, 100}});
    setAttribute(Keys::PLAYER_LEVEL, 10);
    Managers::controllers().getInstance<DailyTaskController>();
  }
  void load(const char* counts, const char* received = "") {
    answerLate(DailyTaskCmd::LOAD_TASK_INFO, list(0, counts, received));
  }

  const Ref<DailyTaskModel> model = DailyTaskModel::instance();
};

TEST_F(DailyTasks, CompareTheScoreWithItsBonusToAShareOfTheOpenTasks) {
  // Tier 1 asks for 50 percent of the open tasks' plain scores, (10 + 20) / 2 = 15. The player's
  // own score has the bonus of 120 percent, 10 * 1.2 = 12, and falls short. Task 99 is in no table
  // and adds nothing.
  load("1_6|99_1");
  EXPECT_EQ(DailyTaskUtil::taskTotalScoreByID(1), 15);
  EXPECT_EQ(DailyTaskUtil::getTaskScoreById(2), 24);
  EXPECT_EQ(DailyTaskUtil::playerScore(), 12);
  EXPECT_EQ(DailyTaskUtil::openTasks().back()->id, 1);
  EXPECT_FALSE(DailyTaskUtil::hasTaskRewardGet());
  // Now 12 + 24 = 36 reaches both tiers. With "10" received tier 1 is still open, so the entry
  // must be compared whole and not by its first digit.
  load("1_2|2_1", "10");
  EXPECT_TRUE(DailyTaskUtil::hasTaskRewardGet());
  load("1_2|2_1", "1_10");
  EXPECT_FALSE(DailyTaskUtil::hasTaskRewardGet());
  EXPECT_FALSE(DailyTaskUtil::hasTaskRewardNotGet());
}

TEST_F(DailyTasks, KeepUnnamedCountsUntilMidnight) {
  load("1_1|2_4");
  load("1_2");
  load("");
  EXPECT_EQ(model->getTaskCompleteTimes(2), 4);
  EXPECT_EQ(model->taskTotalGetScore, 10);
  // Ten hours on, the day has changed, and the same empty answer that kept the counts before now
  // clears them.
  Managers::maintimes().update(Now + 10 * 3600000);
  load("");
  EXPECT_EQ(model->getTaskCompleteTimes(2), 0);
  EXPECT_EQ(model->taskTotalGetScore, 0);
}

TEST_F(DailyTasks, NoteAClaimOnce) {
  const int claim = DailyTaskCmd::RECEIVE_DAILY_TASK_REWARD;
  DailyTaskUtil::claimTier(1);
  answer(claim, list(Refused));
  EXPECT_EQ(model->taskReward, "");
  DailyTaskUtil::claimTier(1);
  answer(claim, list(0, make<RewardsVO>()));
  // The same answer once more must not add the tier a second time, and the refused claim before
  // had to leave the note empty.
  answerLate(claim, list(0, make<RewardsVO>()));
  EXPECT_EQ(model->taskReward, "1");
}

}  // namespace
}  // namespace features::tasks
