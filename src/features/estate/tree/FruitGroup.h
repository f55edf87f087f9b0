#pragma once

#include "features/estate/tree/FruitComp.h"

namespace features::estate {

/// The tree's slots, in the places "seed1" to "seed7" of a skin.
class FruitGroup {
 public:
  explicit FruitGroup(const Skin& container);

  void update();
  /// All slots follow, since the answers about several fruits may come within one frame.
  void updateFruit();
  void updateReplaceFruit();

 private:
  std::vector<Ref<FruitComp>> _slots;
};

}  // namespace features::estate
