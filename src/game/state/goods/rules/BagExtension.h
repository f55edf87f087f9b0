#pragma once

#include "game/Words.h"

namespace game {

/// More room in a bag, which costs more gold each time.
struct BagExtension {
  /// Of the next one, for the bag whose size is that attribute and was that constant at first.
  static int cost(int sizeKey, int firstSizeId);
  /// Asks the player with a text that takes the slots and the cost. A bag without a first size
  /// cannot grow.
  static void offer(int sizeKey, int firstSizeId, int textId, AlertHandler answered,
                    const AlertOptions& options = {});
};

}  // namespace game
