#pragma once

#include "game/Words.h"

namespace game {

/// Something to be done a number of times each day.
struct DailyTaskConfig : Counted {
  int id = 0;
  int uiid = 0;      ///< where it is done, of `UIModelIDType`
  std::string desc;  ///< "#1" stands for the amount
  int amount = 0;
  int openLevel = 0;  ///< the constant that holds the level
  int score = 0;
};

/// A reward for the day's score.
struct DailyTaskRewardConfig : Counted {
  int id = 0;
  int amount = 0;  ///< percent of the score of all open tasks
  std::string rewards;
};

void registerDailyTaskConfigs();

}  // namespace game
