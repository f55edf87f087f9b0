#pragma once

#include "fight/results/LevelBattleLoseWin.h"
#include "fight/results/LevelBattleWin.h"

namespace features::challenges {

/// Victory in the treasure or the horse challenge.
class DailyActivityWinView : public fight::LevelBattleWin {
 public:
  DailyActivityWinView(int activityId, int mode, Gains gains);

 private:
  void updateInfo() override;
  void onClickHandler() override;

  const int _activityId;
};

/// Defeat in one of them.
class DailyActivityLoseView : public fight::LevelBattleLoseWin {
 public:
  DailyActivityLoseView(int activityId, int mode);
};

}  // namespace features::challenges
