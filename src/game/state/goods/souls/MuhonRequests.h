#pragma once

#include "game/state/goods/GoodsTypes.h"
#include "game/state/goods/Owned.h"

namespace game {

/// The commands about war souls, with what their answers find again.
struct MuhonRequests {
  struct Hunt {
    int kind = 0;
  };
  struct Strengthen {
    Ids foodIds;
  };
  struct Dress {
    double heroId = 0, muhonId = 0, replacedId = 0;
    int position = 0;
  };

  /// The kind is of `HuntType`.
  static void hunt(int kind);
  static void exchange(int baseId);
  static void strengthen(double muhonId, const Ids& foodIds);
  /// `replacedId` is 0 for an empty slot.
  static void dress(double heroId, double muhonId, double replacedId, int position);
};

}  // namespace game
