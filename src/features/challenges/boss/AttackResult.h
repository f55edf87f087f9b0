#pragma once

#include "game/Words.h"

namespace features::challenges {

/// Tells the player what the last attack on the world boss gained.
struct AttackResult {
  /// At once; nothing without a result.
  static void show();
  /// After a replay of its fight, back on the boss's scene.
  static void replay();
};

}  // namespace features::challenges
