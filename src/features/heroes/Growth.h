#pragma once

#include "game/state/goods/rewards/RewardData.h"
#include "records/Goods.h"

namespace features::heroes {

/// Goods that a rank costs.
struct PhaseCost {
  RewardVO goods;
  Ref<Hero> twinsOf = {};  ///< for the spare cards of the hero itself

  /// How many the player can spare.
  int held() const;
};

/// What a hero's next level and rank cost, and what stands in their way. An obstacle is the text
/// that tells the player of it.
struct Growth {
  using Obstacle = std::optional<std::string>;

  /// The experience that leaving that level takes; 0 beyond the table.
  static int levelExp(const Ref<Hero>& hero, int level);
  /// What is missing to so many more levels: as much spirit, and as much silver.
  static int expToRise(const Ref<Hero>& hero, int levels);
  static Obstacle levelObstacle(const Ref<Hero>& hero);
  static bool canRiseWithSpirit(const Ref<Hero>& hero);

  /// Both are nothing at the top rank.
  static int phaseSilver(const Ref<Hero>& hero);
  static std::vector<PhaseCost> phaseCosts(const Ref<Hero>& hero);
  static Obstacle phaseObstacle(const Ref<Hero>& hero);
};

}  // namespace features::heroes
