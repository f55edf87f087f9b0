/*
 * Ties the members of the two daily task structs to named fields under a class name. The strings
 * are separate from the C++ names, so renaming a member does not rename its field.
 */
#include "game/state/tasks/DailyTaskConfigs.h"

namespace game {

void registerDailyTaskConfigs() {
  describe<DailyTaskConfig>("com.dat.lo.DailyTaskConfig")
      .field("id", &DailyTaskConfig::id)
      .field("uiid", &DailyTaskConfig::uiid)
      .field("desc", &DailyTaskConfig::desc)
      .field("amount", &DailyTaskConfig::amount)
      .field("openLevel", &DailyTaskConfig::openLevel)
      .field("score", &DailyTaskConfig::score);
  describe<DailyTaskRewardConfig>("com.dat.lo.DailyTaskRewardConfig")
      .field("id", &DailyTaskRewardConfig::id)
      .field("amount", &DailyTaskRewardConfig::amount)
      .field("rewards", &DailyTaskRewardConfig::rewards);
}

}  // namespace game
