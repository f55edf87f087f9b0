/*
 * Pairs the record and field names of the two blood war tables with the C++ types and members that
 * hold them. The names are plain strings, so renaming a member does not rename its field.
 */
#include "game/state/bloodwar/BloodWarConfigs.h"

namespace game {

void registerBloodWarConfigs() {
  describe<BloodWarNpcConfig>("com.dat.lo.BloodWarNpcConfig")
      .field("id", &BloodWarNpcConfig::id)
      .field("layer", &BloodWarNpcConfig::layer)
      .field("type", &BloodWarNpcConfig::type)
      .field("robotId", &BloodWarNpcConfig::robotId)
      .field("silver", &BloodWarNpcConfig::silver)
      .field("lingQi", &BloodWarNpcConfig::lingQi);
  describe<BloodWarRewardConfig>("com.dat.lo.BloodWarRewardConfig")
      .field("id", &BloodWarRewardConfig::id)
      .field("layer", &BloodWarRewardConfig::layer)
      .field("beatNpc", &BloodWarRewardConfig::beatNpc)
      .field("rewardId", &BloodWarRewardConfig::rewardId);
}

}  // namespace game
