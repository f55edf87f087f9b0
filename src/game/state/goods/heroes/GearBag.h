#pragma once

#include "game/state/goods/heroes/HeroModel.h"

namespace game {

/// What the bags of heroes, of equipment and of treasures have in common.
struct GearBag {
  int sizeKey;   ///< the player's attribute that tells how much it holds
  int fullText;  ///< offers to tidy it
  void (*enter)();

  /// The pieces that take room: no hero of the player's wears them.
  template <class Gear>
  static int count(const ById<Gear>& owned) {
    const Ref<HeroModel> heroes = HeroModel::instance();
    return sumOver(owned, [&](const Gear& gear) { return !heroes->getHeroById(gear.heroId); });
  }

  bool isFull(int count, bool tell) const;
};

}  // namespace game
