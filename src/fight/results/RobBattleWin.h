#pragma once

#include "fight/results/RobResultWin.h"

namespace fight {

/// Victory against a player or a robot. Its buttons come when a card has been drawn.
class RobBattleWin : public RobResultWin {
 public:
  explicit RobBattleWin(Ref<RobBattleVO> data, int type = FightType::ROB, bool modalAble = false);

 private:
  void build();
  void showRewards();
  void showChip();
  void drawn();
  void confirm();
  void watchAgain();

  Skin _skin{"Rob.WinPanel"};  // on the display once the animations are loaded
};

}  // namespace fight
