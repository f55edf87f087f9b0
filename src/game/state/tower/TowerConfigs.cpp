/*
 * Ties the members of the three tower structs to named fields: the bands of levels, the rewards
 * for places and the offers of the shop. Bands, ranks, goods and rewards are described as plain
 * strings, so their users have to split them, as `TowerUtil::getTypeByLv` does with `levels`.
 */
#include "game/state/tower/TowerConfigs.h"

namespace game {

void registerTowerConfigs() {
  describe<TowerConfig>("com.dat.lo.TowerConfig")
      .field("id", &TowerConfig::id)
      .field("levels", &TowerConfig::levels)
      .field("type", &TowerConfig::type)
      .field("mode", &TowerConfig::mode);
  describe<TowerRankConfig>("com.dat.lo.TowerRankConfig")
      .field("id", &TowerRankConfig::id)
      .field("type", &TowerRankConfig::type)
      .field("ranks", &TowerRankConfig::ranks)
      .field("rewards", &TowerRankConfig::rewards);
  describe<TowerSwopConfig>("com.dat.lo.TowerSwopConfig")
      .field("id", &TowerSwopConfig::id)
      .field("goods", &TowerSwopConfig::goods)
      .field("costGoods", &TowerSwopConfig::costGoods)
      .field("prefix", &TowerSwopConfig::prefix)
      .field("type", &TowerSwopConfig::type)
      .field("totalAmount", &TowerSwopConfig::totalAmount)
      .field("dailyAmount", &TowerSwopConfig::dailyAmount)
      .field("minLevel", &TowerSwopConfig::minLevel);
}

}  // namespace game
