#pragma once

#include "game/state/Answer.h"

namespace features::campaign {

/// Turns the answers of the campaign's commands into changes of the models, fights and windows.
class DungeonController : public Controller {
 protected:
  void regist() override;

 private:
  // Progress
  void loadDungeonInfo(const Answer& answer);
  void loadPointInfo(const Answer& answer);
  void loadSwopInfo(const Answer& answer);
  void getPointReference(const Answer& answer);

  // Fights
  void attackPoint(const Answer& answer);
  void attackEliteDungeon(const Answer& answer);
  void batchAttackPoint(const Answer& answer);
  void getFightReport(const Answer& answer);
  void testFight(const Answer& answer);

  // Rewards
  void receiveStarRewards(const Answer& answer);
  void receiveExtraReward(const Answer& answer);
  void starSwop(const Answer& answer);

  // Purchases
  void clearCoolTime(const Answer& answer);
  void resurrection(const Answer& answer);
  void buyPointAmount(const Answer& answer);
  void buyElitePointAmount(const Answer& answer);
};

}  // namespace features::campaign
