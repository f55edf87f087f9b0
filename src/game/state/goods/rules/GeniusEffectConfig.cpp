/*
 * Registers the row of talent effects, tying each column name to its member; the names are
 * strings, so renaming a member does not change them.
 */
#include "game/state/goods/rules/GeniusEffectConfig.h"

namespace game {

void registerGeniusEffects() {
  using Row = GeniusEffectConfig;
  describe<Row>("com.dat.lo.GeniusEffectConfig")
      .field("id", &Row::id)
      .field("effectType", &Row::effectType)
      .field("value1", &Row::value1)
      .field("value2", &Row::value2)
      .field("value3", &Row::value3)
      .field("value4", &Row::value4)
      .field("value6", &Row::value6)
      .field("bufferId", &Row::bufferId);
}

}  // namespace game
