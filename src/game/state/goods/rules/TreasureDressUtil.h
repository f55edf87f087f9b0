#pragma once

#include "game/state/goods/rules/Properties.h"

namespace game {

/// The treasures that are worn.
struct TreasureDressUtil {
  static Treasures getHeroTreasuresByHeroId(double heroId);

  // Over all heroes
  static int getHeroTreasuresCount();
  static int getHeroTreasuresStrength();
  static int getHeroTreasuresQuality();
  static int getHeroTreasuresRefine();
};

}  // namespace game
