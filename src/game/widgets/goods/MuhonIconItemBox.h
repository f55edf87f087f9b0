#pragma once

#include "game/widgets/goods/Grid.h"

namespace game {

/// The cell of a war soul: it has a ground of its own and no rim of a quality.
class MuhonIconItemBox : public Grid {
 public:
  void update(const Ref<Counted>&) override {}

 protected:
  void initBackground() override;
};

}  // namespace game
