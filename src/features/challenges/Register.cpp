#include "features/challenges/Register.h"

#include "features/challenges/ActivityController.h"

namespace features::challenges {

void registerChallenges() {
  describe<ActivityController>("com.controller.ActivityController");
}

}  // namespace features::challenges
