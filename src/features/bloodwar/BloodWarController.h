#pragma once

#include "game/state/Answer.h"

namespace features::bloodwar {

/// Takes the answers of the blood war, and plays its fights.
class BloodWarController : public Controller {
 protected:
  void regist() override;

 private:
  void challengeMonsterHandler(const Answer& answer);
  void getBloodWarInfoHandler(const Answer& answer);
  void getBloodWarRewardHandler(const Answer& answer);
};

}  // namespace features::bloodwar
