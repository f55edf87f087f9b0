#pragma once

#include "fight/results/LevelBattleLoseWin.h"
#include "fight/results/LevelBattleWin.h"
#include "game/state/goods/rewards/RewardData.h"

namespace features::challenges {

/// Victory in the treasure or the horse challenge.
class DailyActivityWinView : public fight::LevelBattleWin {
 public:
  /// It is given the gains, because the goods are in the bags by now and cannot be measured.
  DailyActivityWinView(int activityId, int mode, std::vector<Ref<RewardData>> gains);

 private:
  void updateComp() override;
  void updateInfo() override;
  void onClickHandler() override;

  const int _activityId;
  const std::vector<Ref<RewardData>> _gains;
};

/// Defeat in one of them.
class DailyActivityLoseView : public fight::LevelBattleLoseWin {
 public:
  DailyActivityLoseView(int activityId, int mode);
};

}  // namespace features::challenges
