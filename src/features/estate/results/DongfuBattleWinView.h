#pragma once

#include "game/state/estate/DongfuConfigs.h"
#include "game/widgets/frames/BaseEquipAlertWin.h"

namespace features::estate {

/// Victory in the maze, with the goods of the step that was fought for.
class DongfuBattleWinView : public BaseEquipAlertWin {
 public:
  DongfuBattleWinView(int type, const Ref<HuntTreasureConfig>& cfg, Callback<> callback = {});

 private:
  void confirm();

  Callback<> _callback;
};

}  // namespace features::estate
