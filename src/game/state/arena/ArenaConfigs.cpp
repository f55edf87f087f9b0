/*
 * Ties the columns of the arena's reward and prestige shop tables to the fields of their row
 * structs. The strings are separate from the C++ names, so renaming a member must leave its string
 * alone.
 */
#include "game/state/arena/ArenaConfigs.h"

namespace game {

void registerArenaConfigs() {
  describe<ArenaRankRewardConfig>("com.dat.lo.ArenaRankRewardConfig")
      .field("id", &ArenaRankRewardConfig::id)
      .field("ranks", &ArenaRankRewardConfig::ranks)
      .field("goods", &ArenaRankRewardConfig::goods);
  describe<PrestigeSwopConfig>("com.dat.lo.PrestigeSwopConfig")
      .field("id", &PrestigeSwopConfig::id)
      .field("goods", &PrestigeSwopConfig::goods)
      .field("costPrestige", &PrestigeSwopConfig::costPrestige)
      .field("prefix", &PrestigeSwopConfig::prefix)
      .field("type", &PrestigeSwopConfig::type)
      .field("totalAmount", &PrestigeSwopConfig::totalAmount)
      .field("dailyAmount", &PrestigeSwopConfig::dailyAmount);
}

}  // namespace game
