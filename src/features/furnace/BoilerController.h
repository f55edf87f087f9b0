#pragma once

#include "game/state/Answer.h"

namespace features::furnace {

/// Takes the furnace's answer. What went in changes at once; what came out waits for the fire.
class BoilerController : public Controller {
 protected:
  void regist() override;

 private:
  void refiningOrRebirth(const Answer& answer);
};

}  // namespace features::furnace
