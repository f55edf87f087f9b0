/*
 * Works out the free draws, the tokens held and the bonus that the last claimed deal gives the
 * next one. The bonus is read from the stored pair of hands, each looked up in the offer table.
 */
#include "features/estate/cards/OfferRules.h"

#include "core/utilities/Split.h"
#include "data/types/ConstantType.h"
#include "game/state/estate/DongfuConstant.h"
#include "game/state/estate/DongfuModel.h"
#include "game/state/goods/items/ItemModel.h"

namespace features::estate {
namespace {

// Turns thousandths into whole percent, rounding halves up: 125 gives 130 / 10 = 13, and 124 gives
// 12.
std::optional<int> bonusOf(int hand, int TreeOfferConfig::* addition) {
  const auto row = LocalDataMgr::getCfg<TreeOfferConfig>(hand);
  const int thousandths = row ? (*row).*addition : 0;
  if (thousandths <= 0) return {};
  return (thousandths + 5) / 10;
}

}  // namespace

int freeDraws() {
  const Ref<PlayerTree> game = DongfuModel::instance()->playerTree();
  return constant(ConstantType::MAX_CARD_COUNT) - (game ? game->rewardTimes : 0);
}

int tokensHeld() {
  return ItemModel::instance()->getItemCountByBaseId(DongfuConstant::SHANG_SHANG_QIAN);
}

NextBonus NextBonus::after(std::string_view lastCardType) {
  const std::vector<int> hands = splitIntegers(lastCardType);
  // Both hands are needed, elements first and numbers second; a shorter list gives no bonus at
  // all.
  if (hands.size() < 2) return {};
  return {.silver = bonusOf(hands[1], &TreeOfferConfig::nextSilverAddition),
          .lingQi = bonusOf(hands[0], &TreeOfferConfig::nextLingQiAddition)};
}

NextBonus NextBonus::now() {
  const Ref<PlayerTree> game = DongfuModel::instance()->playerTree();
  return after(game ? game->lastCardType : "");
}

}  // namespace features::estate
