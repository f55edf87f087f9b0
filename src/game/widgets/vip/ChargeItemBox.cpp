/*
 * Fills the cell of a row with goods, their count and a click that opens their view, and gives a
 * special border to the kinds that `isPrecious()` picks.
 */
#include "game/widgets/vip/ChargeItemBox.h"

#include "game/state/player/PlayerAttributeKeys.h"
#include "game/widgets/goods/Cells.h"
#include "game/widgets/goods/ItemBox.h"

namespace game {

namespace {

bool isPrecious(const RewardVO& goods) {
  constexpr int PreciousAttribute = 49;
  // This id counts for a property alone, while `GOLDEN` below counts for an icon too.
  if (goods.type == ItemType::PROPERTY && goods.id == PreciousAttribute) return true;
  return (goods.type == ItemType::PROPERTY || goods.type == ItemType::ICON) &&
         goods.id == PlayerAttributeKeys::GOLDEN;
}

}  // namespace

void ChargeItemBox::show(const RewardVO& goods) {
  constexpr int PreciousBorder = 5;
  const auto cell = cellIn<RewardItemBox>(skin(), "cell", Align::RIGHT_BOTTOM);
  cell->setRewardVO(goods);
  cell->setNum(goods.num);
  cell->clickToOpenView();
  if (isPrecious(goods)) cell->setBorder(PreciousBorder);
}

}  // namespace game
