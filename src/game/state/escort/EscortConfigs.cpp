/*
 * Ties the field names of the escort tables to the members of the row structs, so that rows can be
 * looked up by type, as `EscortUtil` does with `EscortConfig`.
 */
#include "game/state/escort/EscortConfigs.h"

namespace game {

void registerEscortConfigs() {
  // The strings are the data's names and stay as they are when a C++ member is renamed.
  describe<EscortConfig>("com.dat.lo.EscortConfig")
      .field("id", &EscortConfig::id)
      .field("name", &EscortConfig::name)
      .field("quality", &EscortConfig::quality)
      .field("summon", &EscortConfig::summon)
      .field("costTime", &EscortConfig::costTime)
      .field("reduceTime", &EscortConfig::reduceTime)
      .field("rate", &EscortConfig::rate)
      .field("silver", &EscortConfig::silver)
      .field("score", &EscortConfig::score)
      .field("escortRatio", &EscortConfig::escortRatio)
      .field("loseRatio", &EscortConfig::loseRatio)
      .field("robRatio", &EscortConfig::robRatio)
      .field("robbeds", &EscortConfig::robbeds);
  // `ranks` stays text here; `EscortUtil` splits it at each use.
  describe<EscortRankConfig>("com.dat.lo.EscortRankConfig")
      .field("id", &EscortRankConfig::id)
      .field("ranks", &EscortRankConfig::ranks)
      .field("rewards", &EscortRankConfig::rewards);
}

}  // namespace game
