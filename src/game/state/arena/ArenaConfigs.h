#pragma once

#include "game/Words.h"

namespace game {

/// What a place of the ladder earns at the daily settlement.
struct ArenaRankRewardConfig : Counted {
  int id = 0;
  std::string ranks;  ///< "7", or the band "11_20"; no two rows share a rank
  std::string goods;
};

/// An offer of the prestige shop. A limit of 0 is none.
struct PrestigeSwopConfig : Counted {
  int id = 0;
  std::string goods;  ///< one entry
  int costPrestige = 0;
  int prefix = 0;  ///< the row that must be used up first
  int type = 0;    ///< its group, of which one row is on offer at a time
  int totalAmount = 0;
  int dailyAmount = 0;
};

void registerArenaConfigs();

}  // namespace game
