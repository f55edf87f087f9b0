/*
 * Carries the server's answers about the daily tasks into DailyTaskModel, and leaves the model as
 * it was when a request was refused. Each handler stores its data first and calls the model's
 * closing update last.
 */
#include "features/tasks/DailyTaskController.h"

#include "game/state/goods/rewards/GetItemPageUtil.h"
#include "game/state/tasks/DailyTaskModel.h"
#include "net/commands/DailyTaskCmd.h"

namespace features::tasks {

void DailyTaskController::regist() {
  using Self = DailyTaskController;
  registHandle(DailyTaskCmd::LOAD_TASK_INFO, &Self::LOAD_TASK_INFO);
  registHandle(DailyTaskCmd::RECEIVE_DAILY_TASK_REWARD, &Self::RECEIVE_DAILY_TASK_REWARD);
}

void DailyTaskController::LOAD_TASK_INFO(const Answer& answer) {
  if (!answer.succeeded()) return;
  const Ref<DailyTaskModel> model = DailyTaskModel::instance();
  model->updateTaskInfo(answer.text(1));
  model->taskReward = answer.text(2);
  model->updateLoadTask();
}

void DailyTaskController::RECEIVE_DAILY_TASK_REWARD(const Answer& answer) {
  if (!answer.succeeded()) return;
  GetItemPageUtil::saveRewardsAndShow(answer.record<RewardsVO>(1));
  const auto tierId = answer.sent<int>();
  // The goods are already saved and shown by now. The id comes from the request, and only the
  // marking of the tier depends on it.
  if (!tierId) return;
  DailyTaskModel::instance()->updateGetTaskReward(*tierId);
  DailyTaskModel::instance()->updateReward();
}

}  // namespace features::tasks
