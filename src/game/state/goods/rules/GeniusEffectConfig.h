#pragma once

#include "game/Words.h"

namespace game {

/// One effect of a hero's talent.
struct GeniusEffectConfig : Counted {
  int id = 0;
  int effectType = 0;  ///< 1: raises an attribute
  int value1 = 0;      ///< the attribute
  int value2 = 0;      ///< by a stored percentage
  int value3 = 0;      ///< by a flat amount
  int value4 = 0;      ///< only effects with 0 count for a hero's totals
  int value6 = 0;
  int bufferId = 0;
};

void registerGeniusEffects();

}  // namespace game
