#pragma once

#include "game/Words.h"

namespace game {

/// What the furnace does: it smelts up to six goods of a kind, or gives one its first state back.
struct BoilerType {
  enum : int { REFINE = 1, REBIRTH = 2 };
};

/// With which kind of goods; `operateType` in names.
struct RebirthAndRefineType {
  enum : int { CARD = 1, EQUIP = 2, TREASURE = 3 };
};

/// Goods that can go into the furnace, or are chosen for it. Slots, picker and the scenes' history
/// hold the same entry.
struct BoilerData : Counted {
  double id = 0;  ///< 0 for an empty slot
  int baseID = 0;
  Ref<Counted> vo;  ///< the `Hero`, `UserEquip` or `Treasure`
  int boilerType = 0;
  int operateType = 0;
  int lv = 0;
  int potential = 0;  ///< of a hero
  int star = 0;       ///< of equipment
  int quality = 0;    ///< of equipment and treasures

  // Set by the slot that shows it
  int rStar = 0;  ///< of a hero
  int eStar = 0;  ///< of equipment and treasures
};
using BoilerList = std::vector<Ref<BoilerData>>;

}  // namespace game
