#pragma once

#include "fight/results/RobResultWin.h"

namespace fight {

/// Defeat against a player or a robot.
class RobBattleLoseWin : public RobResultWin {
 public:
  /// `callBackFun` follows OK, once the record's own step has run and the window is closed.
  explicit RobBattleLoseWin(Ref<RobBattleVO> data, int type = FightType::ROB,
                            Callback<> callBackFun = {}, bool modalAble = false);

 private:
  void showRewards();
  void showLineup();
  void confirm();

  Skin _skin{*this, "Rob.LosePanel"};
  const Callback<> _callBackFun;
};

}  // namespace fight
