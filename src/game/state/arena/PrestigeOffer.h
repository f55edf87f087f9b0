#pragma once

#include "game/state/arena/ArenaConfigs.h"
#include "game/state/goods/rewards/RewardData.h"

namespace game {

/// A row of the prestige shop, and how often the player has taken it.
struct PrestigeOffer {
  static constexpr int UNLIMITED = 999;
  static constexpr int MOST_AT_ONCE = 127;  ///< the count travels as one signed byte

  /// With the counts of the player's record.
  static PrestigeOffer of(const Ref<PrestigeSwopConfig>& row);
  /// One of each group; none before the player's record has come.
  static std::vector<PrestigeOffer> all();

  Ref<PrestigeSwopConfig> row;
  int today = 0, total = 0;

  RewardVO goods() const;
  bool isUsedUp() const { return row->totalAmount > 0 && total >= row->totalAmount; }
  /// As the list tells it: of the lifetime limit where there is one, else of today's.
  int left() const;
  /// What one exchange may take, within both limits.
  int maximum() const;
  /// What takes its place once it is used up.
  std::optional<PrestigeOffer> successor() const;
};

}  // namespace game
