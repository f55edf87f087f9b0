#pragma once

#include "game/state/goods/rules/Properties.h"

namespace game {

/// The equipment that is worn.
struct EquipDressUtil {
  static Equips getHeroEquipsByHeroId(double heroId);

  // Over all heroes
  static int getHeroEquipsTotalLevel();
  static int getHeroEquipsTotalCount();
  static int getHeroEquipsTotalQuality();
  static int getHeroEquipsTotalRefine();
  static int getHeroEquipsTotalPhase();
};

}  // namespace game
