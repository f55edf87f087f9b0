#pragma once

#include "game/state/goods/rules/Properties.h"

namespace game {

/// Whether something better than what a hero wears lies idle in the bag: gear of a higher quality,
/// a soul of a higher potential. Gear on which an active fate hangs is never bettered.
struct HeroDressTipUtil {
  /// For anybody on the battle grid.
  static bool betterDress();

  static bool betterEquipByHero(const Ref<Hero>& hero);
  static bool betterEquipDress(const Ref<Hero>& hero, int mainType);
  static bool betterTreasureDress(const Ref<Hero>& hero, int mainType);

  static bool betterMuhonByHero(const Ref<Hero>& hero);
  /// For the slot that holds that soul; without one, for an empty slot.
  static bool betterMuhonDress(const Ref<Hero>& hero, const Ref<Muhon>& muhon);
};

}  // namespace game
