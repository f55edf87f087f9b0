#pragma once

#include "game/state/Answer.h"
#include "game/state/estate/DongfuConstant.h"
#include "records/Estate.h"

namespace features::estate {

/// The fruit that leaves the tree, as it was then.
struct Harvest {
  int fruitId = 0;
  int operation = 0;  ///< of `OperateType`
  int fruitType = 0;
  int level = 0;
};

inline void takeFruit(const Fruit& fruit, int operation) {
  requestWith(Harvest{fruit.fruitId, operation, fruit.fruitType, fruit.level},
              DongfuCmd::PICKORDISCARD_FRUIT, fruit.fruitId, operation);
}

/// What the hands of the claimed deal are worth.
struct Offering {
  int elements = 0, numbers = 0;
};

inline void claimOffering(Offering hands) {
  requestWith(hands, DongfuCmd::GET_CARD_REWARD);
}

}  // namespace features::estate
