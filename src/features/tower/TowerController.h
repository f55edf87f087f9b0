/*
 * Declares the controller that turns the tower's answers into changes of TowerModel. regist()
 * pairs each handler with its command, and since it hands them over as member pointers, they can
 * all stay private.
 */
#pragma once

#include "game/state/Answer.h"

namespace features::tower {

/// Takes the answers of the tower, and plays its fights.
class TowerController : public Controller {
 protected:
  void regist() override;

 private:
  void getTowerInfoHandler(const Answer& answer);
  void enterTowerHandler(const Answer& answer);
  void listTargetHandler(const Answer& answer);
  void challengeTowerHandler(const Answer& answer);
  void selectTempAttributeHandler(const Answer& answer);
  void listRankHandler(const Answer& answer);
  void listTempAttributeHandler(const Answer& answer);
  void REVIVE(const Answer& answer);
  void RESET_CHANENGE(const Answer& answer);
  void TOWER_SWOP_GOODS(const Answer& answer);
};

}  // namespace features::tower
