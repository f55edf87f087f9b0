#pragma once

#include "game/Words.h"
#include "records/Goods.h"

/// What the lineup's pickers offer. Each comes with the number of fates that name it.
namespace game {

struct HeroCandidate {
  double heroId = 0;
  int fateCount = 0;
};

/// What one of a hero's six slots holds: a piece of equipment, a treasure, or nothing.
struct Gear {
  Gear() = default;
  Gear(Ref<UserEquip> equip) : equip(std::move(equip)) {}
  Gear(Ref<Treasure> treasure) : treasure(std::move(treasure)) {}

  explicit operator bool() const { return equip || treasure; }

  Ref<UserEquip> equip;
  Ref<Treasure> treasure;
};

struct GearCandidate {
  Gear gear;
  int fateCount = 0;
};

}  // namespace game
