#pragma once

#include "game/state/tower/TowerConfigs.h"
#include "records/Journey.h"

namespace features::tower {

/// A row of the score shop, with how often the player has bought it.
struct TowerOffer {
  Ref<TowerSwopConfig> config;
  int today = 0, total = 0;

  /// By the total limit, or else the daily one; nothing without either.
  std::optional<int> remaining() const;
};

/// Of each slot the first row that is open to the player and not sold out.
std::vector<TowerOffer> listOffers(std::vector<Ref<TowerSwopConfig>> rows,
                                   const std::vector<Ref<TowerSwopInfo>>& bought, int level);

}  // namespace features::tower
