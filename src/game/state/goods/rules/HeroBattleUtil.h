#pragma once

namespace game {

/// Sums over the heroes on the battle grid, without the main card.
struct HeroBattleUtil {
  static int getBattleHerosStrength();  ///< of their levels
  static int getBattleHerosPhase();     ///< of their ranks
  static int getBattleHerosElementsLevel();
};

}  // namespace game
