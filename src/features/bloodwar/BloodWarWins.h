#pragma once

#include "fight/results/LevelBattleWin.h"
#include "game/widgets/frames/BaseEquipAlertWin.h"

namespace features::bloodwar {

/// What a chest holds, and the way to claim it.
class BloodWarCheckBoxWin : public BaseEquipAlertWin {
 public:
  BloodWarCheckBoxWin(int chest, bool isClaimable);

 private:
  void claim(int chest);
};

/// A stage's team, to be fought or to be watched losing to another player.
class BloodWarFormationView : public BaseEquipAlertWin {
 public:
  explicit BloodWarFormationView(int stage);

 private:
  void attack();
  void watchReference();

  const int _stage;
};

class BloodWarWinView : public fight::LevelBattleWin {
 public:
  BloodWarWinView() : LevelBattleWin({.totalStar = 3}) {}

 private:
  void updateInfo() override;
  void onClickHandler() override;
};

}  // namespace features::bloodwar
