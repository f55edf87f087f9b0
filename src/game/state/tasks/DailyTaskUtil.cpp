/*
 * Works out which daily tasks are open, what score each reward tier needs and whether the player
 * has reached it. The thresholds come from the plain scores of the open tasks, while the player's
 * score from `DailyTaskModel` gets the percentage of `DAILY_TASK_PERCENT`. `isClaimable` brings
 * the two together, and the checks over all tiers build on it or on the record of claims.
 */
#include "game/state/tasks/DailyTaskUtil.h"

#include "core/utilities/Sort.h"
#include "game/state/Answer.h"
#include "game/state/Pages.h"
#include "game/state/rules/OpenLevelUtil.h"
#include "game/state/tasks/DailyTaskModel.h"
#include "net/commands/DailyTaskCmd.h"

namespace game {
namespace {

int withTaskBonus(int score) {
  // With a constant of 120, a score of 50 becomes 60. The product is formed as a double, so it
  // cannot overflow an int.
  return toInt32(static_cast<double>(score) * constant(ConstantType::DAILY_TASK_PERCENT) / 100);
}

}  // namespace

void DailyTaskUtil::openTaskView() {
  if (OpenLevelUtil::isOpened(ConstantType::DAILY_TASK_OPEN_ID)) pages::dailyTasks.visit();
}

void DailyTaskUtil::claimTier(int tierId) {
  requestWith(tierId, DailyTaskCmd::RECEIVE_DAILY_TASK_REWARD, tierId);
}

DailyTaskUtil::Tasks DailyTaskUtil::openTasks() {
  Tasks tasks = LocalDataMgr::getAllCfgsByName<DailyTaskConfig>();
  std::erase_if(tasks,
                [](const auto& task) { return !OpenLevelUtil::isOpened(task->openLevel, false); });
  const auto isDone = [](const auto& task) {
    return DailyTaskModel::instance()->isTaskComplete(task->id);
  };
  // `isDone` is false for unfinished tasks and false sorts before true; the id settles the order
  // within both groups.
  sortBy(tasks, isDone, &DailyTaskConfig::id);
  return tasks;
}

DailyTaskUtil::Tiers DailyTaskUtil::tiers() {
  Tiers tiers = LocalDataMgr::getAllCfgsByName<DailyTaskRewardConfig>();
  sortBy(tiers, &DailyTaskRewardConfig::id);
  return tiers;
}

int DailyTaskUtil::getDailyTaskTotalScore() {
  int total = 0;
  for (const Ref<DailyTaskConfig>& task : openTasks()) total += task->score;
  return total;
}

int DailyTaskUtil::taskTotalScoreByCfg(const DailyTaskRewardConfig& tier) {
  // A tier with an amount of 40 needs 60 when the open tasks are worth 150 together. The threshold
  // moves when another task opens.
  return toInt32(static_cast<double>(tier.amount) * getDailyTaskTotalScore() / 100);
}

int DailyTaskUtil::taskTotalScoreByID(int tierId) {
  const auto tier = LocalDataMgr::getCfg<DailyTaskRewardConfig>(tierId);
  return tier ? taskTotalScoreByCfg(*tier) : 0;
}

int DailyTaskUtil::getTaskScoreByCfg(const DailyTaskConfig& task) {
  return withTaskBonus(task.score);
}

int DailyTaskUtil::getTaskScoreById(int taskId) {
  const auto task = LocalDataMgr::getCfg<DailyTaskConfig>(taskId);
  return task ? getTaskScoreByCfg(*task) : 0;
}

int DailyTaskUtil::playerScore() {
  return withTaskBonus(DailyTaskModel::instance()->taskTotalGetScore);
}

bool DailyTaskUtil::isClaimable(const DailyTaskRewardConfig& tier) {
  // The claim is checked first, so a claimed tier does not cause the open tasks to be collected
  // and added up.
  return !DailyTaskModel::instance()->taskRewardIsGet(tier.id) &&
         playerScore() >= taskTotalScoreByCfg(tier);
}

bool DailyTaskUtil::hasTaskRewardGet() {
  return std::ranges::any_of(tiers(), [](const auto& tier) { return isClaimable(*tier); });
}

bool DailyTaskUtil::hasTaskRewardNotGet() {
  return std::ranges::any_of(tiers(), [](const auto& tier) {
    return !DailyTaskModel::instance()->taskRewardIsGet(tier->id);
  });
}

}  // namespace game
