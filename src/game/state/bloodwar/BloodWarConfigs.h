#pragma once

#include "game/Words.h"

namespace game {

/// One stage of a layer.
struct BloodWarNpcConfig : Counted {
  int id = 0;
  int layer = 0;
  int type = 0;  ///< the stage, from 1
  int robotId = 0;
  int silver = 0, lingQi = 0;  ///< for a win
};

/// One chest of a layer.
struct BloodWarRewardConfig : Counted {
  int id = 0;
  int layer = 0;
  int beatNpc = 0;   ///< how many stages earn it
  int rewardId = 0;  ///< a row of `DropConfig`
};

void registerBloodWarConfigs();

}  // namespace game
