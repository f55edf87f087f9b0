/*
 * Puts the chip count and two currencies into a header; a topic stack with the chip topic redraws
 * them here and ends there, while other stacks go on to `HeaderBar`.
 */
#include "features/souls/MuhonCountView.h"

#include "game/state/goods/souls/MuhonModel.h"
#include "game/state/player/PlayerAttributeKeys.h"

namespace features::souls {

void MuhonCountView::updateData(const Topics& typeStack) {
  if (typeStack.contains(UpdateType::UPDATE_MUHON_CHIP_COUNT)) return refresh();
  HeaderBar::updateData(typeStack);
}

void MuhonCountView::refresh() {
  _skin.text("muhonTxt")->setText(std::to_string(MuhonModel::instance()->muhonChipCount()));
  roll("goldTxt", PlayerAttributeKeys::GOLDEN);
  roll("silverTxt", PlayerAttributeKeys::SILVER);
}

}  // namespace features::souls
