#pragma once

#include "game/widgets/goods/Grid.h"

namespace game::icons {

/// A cell that is given any record of goods, or a `GoodsChangeVO`. Others leave it as it is.
class RewardItemBox : public Grid {
 public:
  void update(const Ref<Counted>& data) override;
};

}  // namespace game::icons
