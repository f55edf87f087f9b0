#pragma once

#include "game/Words.h"

namespace game {

/// The kind of tower that players of a band of levels climb.
struct TowerConfig : Counted {
  int id = 0;
  std::string levels;  ///< lowest_highest
  int type = 0;
  int mode = 0;  ///< 1: it has a tab on the board
};

/// What a place on the board of one kind earns.
struct TowerRankConfig : Counted {
  int id = 0;  ///< ends in the place, the tenth in 0
  int type = 0;
  std::string ranks;
  std::string rewards;
};

/// An offer of the score shop. A limit of 0 is none.
struct TowerSwopConfig : Counted {
  int id = 0;
  std::string goods;
  std::string costGoods;
  int prefix = 0;  ///< the offer that it follows
  int type = 0;    ///< the shop lists one offer of each
  int totalAmount = 0;
  int dailyAmount = 0;
  int minLevel = 0;
};

void registerTowerConfigs();

}  // namespace game
