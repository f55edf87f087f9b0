/*
 * Works out how a draw is paid and writes that price into the screens. `of` decides between free,
 * tokens and gold from the models at the moment of the call, so a result should be used at once
 * and not kept. The rest only formats such a price, or the draws left until the guaranteed hero.
 */
#include "features/shop/recruit/RecruitPrice.h"

#include "data/types/ConstantType.h"
#include "game/state/Texts.h"
#include "game/state/goods/items/AllItemUtil.h"
#include "game/state/goods/items/ItemModel.h"
#include "game/state/player/PlayerAttributeKeys.h"
#include "game/state/shop/RecruitUtil.h"
#include "game/widgets/goods/Cells.h"
#include "game/widgets/recruit/DrawTone.h"
#include "ui/utilities/LayoutUtil.h"

namespace features::shop {

namespace {

int tokenOf(int kind) {
  switch (kind) {
    case RecruitType::SMALL_RECRUIT:
      return RecruitUtil::RECRUIT_TAKEN_REN_ID;
    case RecruitType::MEDIUM_RECRUIT:
      return RecruitUtil::RECRUIT_TAKEN_DI_ID;
    default:
      return RecruitUtil::RECRUIT_TAKEN_TIAN_ID;
  }
}

int goldFor(int kind, int times) {
  if (kind == RecruitType::MEDIUM_RECRUIT) return constant(ConstantType::RECRUIT_MEDIUM_ID) * times;
  // Ten big draws have a price of their own, which need not be ten times the single one; the
  // medium kind simply multiplies.
  return constant(times == 1 ? ConstantType::RECRUIT_BIG_ID : ConstantType::RECRUIT_BIG_TEN_ID);
}

}  // namespace

RecruitPrice RecruitPrice::of(int kind, int times) {
  const int token = tokenOf(kind);
  // Every kind takes the same number of tokens per draw. At 1 each, ten draws need 10: with 7
  // owned the small kind still asks for tokens, while the others turn to gold.
  const RecruitPrice inTokens{Means::TOKENS, constant(ConstantType::RECRUIT_SMALL_ID) * times,
                              token, ItemModel::instance()->getItemCountByBaseId(token)};
  if (kind == RecruitType::SMALL_RECRUIT) return inTokens;
  // Only a single draw can be free. The empty braces give the defaults, which stand for `FREE`.
  if (times == 1 && RecruitUtil::isFreeRecruit(RecruitModel::instance()->getRecruitInfo(kind)))
    return {};
  // Gold pays for all the draws, not just the missing tokens, and such a price carries no token id
  // or stock.
  return inTokens.lacksTokens() ? RecruitPrice{Means::GOLD, goldFor(kind, times)} : inTokens;
}

void RecruitPrice::showAmountIn(const Skin& box) const {
  show(box, means == Means::GOLD ? priceText(PlayerAttributeKeys::GOLDEN, amount)
                                 : costText(amount, owned));
}

void RecruitPrice::showStockIn(const Skin& box) const {
  // Free and gold prices have no stock to show and take the plain way.
  if (means != Means::TOKENS) return showAmountIn(box);
  show(box, colored(std::to_string(owned), lacksTokens() ? ColorType::RED : ColorType::GREEN) +
                colored("/" + std::to_string(amount), ColorType::WHITE));
}

void RecruitPrice::show(const Skin& box, const std::string& html) const {
  constexpr double Gap = 4;
  // Set on every call, so a box hidden by a free draw comes back when the next one costs
  // something.
  box.root()->setVisible(!isFree());
  if (isFree()) return;
  if (means == Means::GOLD) {
    showGoldIcon(box, "typeMC");
  } else {
    box.image("typeMC")->setSource(AllItemUtil::getItemSource(ItemType::ITEM, tokenId));
  }
  box.text("numTxt")->setHtmlText(html);
  LayoutUtil::layoutCenter({box.image("typeMC"), box.text("numTxt")}, box.area("ground").width,
                           Gap);
}

std::optional<int> drawsToGuarantee() {
  const Ref<RecruitInfo> info = RecruitModel::instance()->getRecruitInfo(RecruitType::BIG_RECRUIT);
  // No info or no rounds gives no value, which is not the same as 0 draws to go.
  if (!info || info->roundAmount <= 0) return std::nullopt;
  // A round of 10 with 3 drawn leaves 7.
  return info->roundAmount - info->amount;
}

void showGuaranteeIn(const Skin& line) {
  const std::optional<int> toGo = drawsToGuarantee();
  line.root()->setVisible(toGo.has_value());
  if (toGo) showDrawsToGo(line, *toGo);
}

}  // namespace features::shop
