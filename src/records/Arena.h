#pragma once

#include "records/Record.h"

/// Fights against other players and the boards that rank them. Opponents are players or robots
/// (`RobType`); a robot's heroes are `MonsterConfig` ids, a player's are `RoleConfig` ids.
namespace records {

/// How often the player bought one offer of the prestige shop.
struct ArenaSwopInfo : Counted {
  int swopId = 0;  ///< of `PrestigeSwopConfig`
  int amount = 0;  ///< today
  int totalAmount = 0;
};

struct PlayerArena : Counted {
  int rank = 0;
  int morale = 0;
  std::vector<Ref<ArenaSwopInfo>> swopInfo;
  int bestRank = 0;
};

/// One place of the arena's ladder.
struct ArenaTarget : Counted {
  int type = 0;
  double id = Unset;
  std::string name;
  int level = 0;
  int rank = 0;
  int status = 0;  ///< flag 1: the place is a lucky one
  std::vector<int> heros;
  int fightCapcity = 0;
  int icon = 0;  ///< the hero on the portrait; 0 for the first of `heros`
  std::string announce;
};

/// Who stood on a lucky place when it was drawn.
struct LuckRankPlayer : Counted {
  double playerId = Unset;
  std::string name;
  int rank = 0;
};

/// One whom the player may rob of a treasure chip.
struct RobTarget : Counted {
  int type = 0;
  double id = Unset;
  std::string name;
  int level = 0;
  int rateType = 0;  ///< the chance, from 1 to 7
  std::vector<int> heros;
};

/// What the boards tell of a player, whatever they rank by.
struct RankedPlayer : Counted {
  double id = Unset;
  std::string name;
  int rank = 0;
  int level = 0;
  int vipLevel = 0;
  std::string allianceName;
  int icon = 0;  ///< the hero on the portrait
};

/// One row of the boards for level and combat power.
struct PlayerRankVO : RankedPlayer {
  int fightCapcity = 0;
};

/// One row of the campaign board.
struct DungeonRankVO : RankedPlayer {
  int amount = 0;  ///< what the board ranks by
};

/// One row of the blood-war board.
struct BloodWarRankVO : RankedPlayer {
  int layer = 0;
  int amount = 0;  ///< within the layer
};

/// One row of the alliance board.
struct AllianceRankVO : Counted {
  int id = 0;
  std::string name;
  int rank = 0;
  int todayFund = 0;
  std::string leaderName;
  int level = 0;
};

}  // namespace records
