/*
 * Prices the next bag extension by how many were bought before, and puts the offer to the player
 * in an alert.
 */
#include "game/state/goods/rules/BagExtension.h"

#include "game/formula/ExpressionUtil.h"
#include "game/state/goods/rules/Lookups.h"

namespace game {

using namespace lookups;
using formula::ExpressionUtil;

int BagExtension::cost(int sizeKey, int firstSizeId) {
  const int bought = std::max(playerHas(sizeKey) - constant(firstSizeId), 0);
  // With steps of 5 slots, 10 slots above the first size are 2 extensions made, so the price asked
  // is that of the third.
  const int made = wholeSteps(bought, constant(ConstantType::BAG_EXTENDS_COUNT));
  return ExpressionUtil::expression(ExpressionUtil::EXTENDS, made + 1);
}

void BagExtension::offer(int sizeKey, int firstSizeId, int textId, AlertHandler answered,
                         const AlertOptions& options) {
  // Returns without an alert, and `answered` is not called.
  if (!row<KeyConfig>(firstSizeId)) return;
  const int slots = constant(ConstantType::BAG_EXTENDS_COUNT);
  Managers::alerts().show(textOf(textId, slots, cost(sizeKey, firstSizeId)),
                          {AFlagType::SURE, AFlagType::CANCLE}, std::move(answered), options);
}

}  // namespace game
