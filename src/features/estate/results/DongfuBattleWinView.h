#pragma once

#include "game/state/estate/DongfuConfigs.h"
#include "game/widgets/frames/BaseEquipAlertWin.h"
#include "records/Rewards.h"

namespace features::estate {

/// Victory in the maze, with the goods of the step that was fought for.
class DongfuBattleWinView : public BaseEquipAlertWin {
 public:
  DongfuBattleWinView(int type, Ref<RewardsVO> rewardVo, const Ref<HuntTreasureConfig>& cfg,
                      Callback<> callback = {});

 private:
  void confirm();

  const Ref<RewardsVO> _rewardVo;
  Callback<> _callback;
};

}  // namespace features::estate
