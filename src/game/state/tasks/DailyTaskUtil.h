#pragma once

#include "game/state/tasks/DailyTaskConfigs.h"

namespace game {

/// The scores of the daily tasks, and the tiers of rewards that they earn.
struct DailyTaskUtil {
  using Tasks = std::vector<Ref<DailyTaskConfig>>;
  using Tiers = std::vector<Ref<DailyTaskRewardConfig>>;

  /// Below their level it only tells the player so.
  static void openTaskView();
  static void claimTier(int tierId);

  /// Those of the player's level, the unfinished first.
  static Tasks openTasks();
  static Tiers tiers();

  /// Of all open tasks, finished or not.
  static int getDailyTaskTotalScore();
  /// The score that a tier needs.
  static int taskTotalScoreByCfg(const DailyTaskRewardConfig& tier);
  static int taskTotalScoreByID(int tierId);
  /// What a task gives, and what the player has earned today; both with the bonus.
  static int getTaskScoreByCfg(const DailyTaskConfig& task);
  static int getTaskScoreById(int taskId);
  static int playerScore();

  static bool isClaimable(const DailyTaskRewardConfig& tier);
  /// Some tier can be claimed now.
  static bool hasTaskRewardGet();
  /// Some tier is still to be had today.
  static bool hasTaskRewardNotGet();
};

}  // namespace game
