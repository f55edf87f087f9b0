#pragma once

#include "features/equipment/parts/GearLook.h"

namespace features::equipment {

/// How the screens word a treasure.
struct TreasureTexts {
  static int supplyExp(const Treasure& treasure);
  /// Html: a line for each property, or what an experience treasure gives as food.
  static std::string summary(const Treasure& treasure);
  /// Html: the two properties that open at a level, each green once it has.
  static std::string extras(const Treasure& treasure);
  /// The properties, each with what that many levels more would add.
  static std::vector<PropertyLine> growth(const Treasure& treasure, int levels);
  static std::vector<PropertyLine> refinements(const Treasure& treasure);
};

/// The values of the rules of feeding.
struct TreasureConstant {
  static constexpr int MAX_SELECT_ITEM = 5;    ///< treasures fed at once
  static constexpr int STRENGTH_MAX_STAR = 3;  ///< of food that is no experience treasure
  static constexpr int TREASURE_RATE = 100;    ///< per cent
  /// Whose sources are shown when there is no food: for a magic item, and for a mount.
  static constexpr int TREASURE_BASE = 601, AMOUNT_BASE = 301;
};

}  // namespace features::equipment
