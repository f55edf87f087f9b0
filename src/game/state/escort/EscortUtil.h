#pragma once

#include "game/state/escort/EscortConfigs.h"
#include "game/state/escort/EscortModel.h"

namespace game {

/// The rules of the escort.
struct EscortUtil {
  struct RankInfo {
    std::string desc;
    std::vector<std::string> rewards;  ///< each kind_id_count
  };
  static RankInfo getEscortRankinfo(const Ref<EscortRankConfig>& band);
  /// The band's first place.
  static int getEscortRank(const Ref<EscortRankConfig>& band);

  /// The player's own trip as a caravan of the map; nothing without the own record.
  static Ref<EscortPlayer> getSelfEscortPlayer();
  static bool isUnderWay();
  static std::string getEscortTypeDesc(int kind);

  static bool isCanRob(const EscortPlayer& caravan);
  /// What one robbery of a caravan takes.
  struct Loot {
    double score, silver;
  };
  static Loot lootOf(const EscortPlayer& caravan, const EscortConfig& kind);

  // What is left for today; 0 without the own record
  static int escortsLeft();
  static int robsLeft();
  static int protectsLeft();
  static bool popEscortTip() { return escortsLeft() > 0; }
};

}  // namespace game
