/*
 * Numbers the daily task commands, one to load, one to collect.
 */
#pragma once

namespace net {

struct DailyTaskCmd {
  enum : int {
    LOAD_TASK_INFO = 2901,
    RECEIVE_DAILY_TASK_REWARD = 2902,
  };
};

}  // namespace net
