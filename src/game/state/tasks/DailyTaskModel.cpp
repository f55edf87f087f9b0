/*
 * Keeps the day's task counts and a running score built from them. `updateTaskInfo` first drops
 * what belongs to an earlier day, then stores the counts and adds up the scores of the tasks that
 * they complete.
 */
#include "game/state/tasks/DailyTaskModel.h"

#include "core/utilities/Split.h"
#include "game/state/tasks/DailyTaskConfigs.h"

namespace game {

Ref<DailyTaskModel> DailyTaskModel::instance() {
  return Managers::models().getInstance<DailyTaskModel>();
}

void DailyTaskModel::updateTaskInfo(const std::string& info) {
  forgetEarlierDay();
  if (info.empty()) return;
  taskTotalGetScore = 0;
  for (const std::vector<int>& entry : splitEntries(info, 2)) {
    // The count has to be stored first, since `taskCompleteScore` reads it back from `_counts`.
    _counts.put(entry[0], entry[1]);
    taskTotalGetScore += taskCompleteScore(entry[0]);
  }
}

void DailyTaskModel::forgetEarlierDay() {
  const double today = Mobile::configServerDate(0, 0, 0, 0);
  // Stores the new day and compares the old one in a single step, so a second call on the same day
  // clears nothing.
  if (std::exchange(_dayOfCounts, today) == today) return;
  _counts.clear();
  taskTotalGetScore = 0;
}

bool DailyTaskModel::isTaskComplete(int taskId) const {
  const auto task = LocalDataMgr::getCfg<DailyTaskConfig>(taskId);
  return task && getTaskCompleteTimes(taskId) >= task->amount;
}

int DailyTaskModel::taskCompleteScore(int taskId) const {
  return isTaskComplete(taskId) ? LocalDataMgr::getCfg<DailyTaskConfig>(taskId)->score : 0;
}

void DailyTaskModel::updateGetTaskReward(int rewardId) {
  taskReward += (taskReward.empty() ? "" : "_") + std::to_string(rewardId);
}

bool DailyTaskModel::taskRewardIsGet(int rewardId) const {
  // Whole entries are compared, so tier 1 is not found in "10_12".
  return std::ranges::count(split(taskReward), std::to_string(rewardId)) > 0;
}

void DailyTaskModel::destroy() {
  _counts.clear();
  taskReward.clear();
  Model::destroy();
}

}  // namespace game
