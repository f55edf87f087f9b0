/*
 * Writes one cost into its cell, comparing what the player holds with what is needed.
 */
#include "features/heroes/PhaseRender.h"

#include "game/state/Texts.h"
#include "game/widgets/cards/HeroParts.h"
#include "game/widgets/goods/Cells.h"

namespace features::heroes {

void PhaseRender::build() {
  cellIn<GridDigital>(skin(), "cell")->clickToOpenView();
}

void PhaseRender::show(const PhaseCost& cost) {
  const Ref<GridDigital> cell = cellIn<GridDigital>(skin(), "cell");
  const int held = cost.held();
  cell->setImgSource(cost.goods.type, cost.goods.id);
  cell->setTotal(cost.goods.num);
  // Holding exactly the needed number is enough. With 3 held of 5 needed, the 3 is written in red.
  held >= cost.goods.num ? cell->setCount(held)
                         : cell->setColorCount(colored(std::to_string(held), ColorType::RED));
}

}  // namespace features::heroes
