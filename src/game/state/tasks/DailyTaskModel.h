#pragma once

#include "game/Words.h"

namespace game {

/// How often each task was done today, and which rewards were claimed.
class DailyTaskModel : public Model {
 public:
  static Ref<DailyTaskModel> instance();

  /// Takes counts like "3_1|5_2". Tasks that it does not name keep theirs until the day ends.
  void updateTaskInfo(const std::string& info);
  int getTaskCompleteTimes(int taskId) const { return _counts.getValue(taskId); }
  bool isTaskComplete(int taskId) const;
  int taskCompleteScore(int taskId) const;
  int taskTotalGetScore = 0;  ///< of the completed tasks among the last counts

  std::string taskReward;  ///< the claimed tiers, joined by "_"
  void updateGetTaskReward(int rewardId);
  bool taskRewardIsGet(int rewardId) const;

  void updateLoadTask() { updateData({UpdateType::UPDATE_DAILY_TASK_INFO}); }
  void updateReward() { updateData({UpdateType::UPDATE_DAILY_TASK_REWARD}); }

  void destroy() override;

 private:
  void forgetEarlierDay();

  HashMap<int, int> _counts;
  double _dayOfCounts = 0;  // the midnight that began it
};

}  // namespace game
