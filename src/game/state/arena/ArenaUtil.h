#pragma once

#include "data/tables/Configs.h"
#include "game/state/goods/rewards/RewardData.h"
#include "game/state/goods/rules/Properties.h"
#include "records/Arena.h"

namespace game {

/// What the ranks from `first` to `last` earn at a settlement.
struct RankReward {
  int first = 0, last = 0;
  std::vector<RewardVO> goods = {};

  /// How much of an attribute is among the goods.
  std::optional<int> amountOf(int key) const;
};

/// The rules of the ladder.
struct ArenaUtil {
  static constexpr int ARENA_REFRESH_TIME = 22;  ///< the hour of the daily settlement

  /// With its band; nothing for a rank that earns none.
  static std::optional<RankReward> arenaRankReward(int rank);
  /// The lineup of a row of `RobotConfig`; none without one. Each hero's `base` is a monster's row.
  static Heroes robArenaHeros(int robotId);
  static double nextSettlement();
  /// Whether the lucky ranks must be asked for: at first, and around today's settlement.
  static bool luckRankReq();

  static bool isOwn(const ArenaTarget& entry);
  static bool isLucky(const ArenaTarget& entry);
  /// Html; what a player chose is escaped.
  static std::string nameOf(const ArenaTarget& entry);
  /// The combat power as it is shown.
  static int powerOf(const ArenaTarget& entry);
  /// The hero who stands for the entry, or nothing.
  static Ref<RoleConfig> portraitOf(const ArenaTarget& entry);
  /// Of the first positions, without the empty ones.
  static std::vector<Ref<RoleConfig>> lineupOf(const ArenaTarget& entry, std::size_t positions);
};

}  // namespace game
