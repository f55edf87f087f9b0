#pragma once

#include "game/state/Answer.h"

namespace features::tasks {

/// Takes the day's counts and the claims of their rewards.
class DailyTaskController : public Controller {
 protected:
  void regist() override;

 private:
  void LOAD_TASK_INFO(const Answer& answer);
  void RECEIVE_DAILY_TASK_REWARD(const Answer& answer);
};

}  // namespace features::tasks
