#pragma once

#include "fight/results/RobBattleVO.h"

namespace features::estate {

/// A fight against a master, the player's own or a friend's. It is made before it is asked for,
/// and holds what its result windows need.
struct FreedomFight {
  fight::RobOpponent master;
  Callback<> whenWon;  ///< as the window opens
  Callback<> leave;    ///< after it

  /// The result window stores the draw. Where none will come, that is done here.
  void play(const Ref<FightReport>& report, const Ref<LettoryVO>& draw) const;
};

}  // namespace features::estate
