#pragma once

#include "game/state/Answer.h"

namespace features::plunder {

/// Takes the answers of plunder, and leads from a robbery through its fight back to the screens.
class RobController : public Controller {
 protected:
  void regist() override;

 private:
  void GET_ROB_INFO(const Answer& answer);
  void LIST_ROB_TARGETS(const Answer& answer);
  void ROB(const Answer& answer);
  void AVOID_ROB_USE_GOLD(const Answer& answer);
  void AVOID_ROB_USE_ITEM(const Answer& answer);
};

}  // namespace features::plunder
