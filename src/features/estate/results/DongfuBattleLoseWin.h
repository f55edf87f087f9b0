#pragma once

#include "fight/results/LevelBattleLoseWin.h"

namespace features::estate {

/// Defeat in the maze or in a conquest; `type` is that of an `EstateFight`.
class DongfuBattleLoseWin : public fight::LevelBattleLoseWin {
 public:
  explicit DongfuBattleLoseWin(int type, Callback<> callback = {});

 private:
  void onClickHandler() override;

  Callback<> _callback;
};

}  // namespace features::estate
