#pragma once

#include "game/Words.h"
#include "game/state/goods/rules/Properties.h"
#include "records/Goods.h"

namespace game {

/// The opponents that fill the ladders of the arena and of plunder.
struct RobotUtil {
  /// The lineup of a row of `RobotConfig`; none without one. Each hero's `base` is a monster's row.
  static Heroes robArenaHeros(int robotId);
};

}  // namespace game
