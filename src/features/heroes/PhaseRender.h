#pragma once

#include "features/heroes/Growth.h"
#include "game/widgets/lists/ListRow.h"
#include "game/widgets/lists/RenderBase.h"

namespace features::heroes {

/// Goods that a rank costs, as "held/needed".
class PhaseRender : public ListRow<PhaseCost, RenderBase> {
 public:
  PhaseRender() : ListRow("hero.costCell") {}

 private:
  void build() override;
  void show(const PhaseCost& cost) override;
};

}  // namespace features::heroes
