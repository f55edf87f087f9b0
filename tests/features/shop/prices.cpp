/*
 * Checks how RecruitPrice chooses between a free draw, tokens and gold, by putting a due time and
 * a stack of tokens into the models for each case.
 */
#include "features/shop/recruit/RecruitPrice.h"
#include "game/state/goods/items/ItemModel.h"
#include "game/state/shop/RecruitModel.h"
#include "support/StateTest.h"

namespace {

using namespace features::shop;
using namespace game;

using RecruitPrices = support::StateTest;

TEST_F(RecruitPrices, ADrawIsFreeElseForTokensThatCoverItElseForGold) {
  using enum RecruitPrice::Means;
  // Two tokens pay for one draw, 20 for ten. Kind 1 asks for tokens even when they fall short;
  // kind 2 turns to gold, 10 * 80 = 800; kind 3 has a price of its own for ten, 2680 and not 2800,
  // and its due time frees a single draw but not ten.
  constants({{17, 2}, {18, 80}, {19, 280}, {201, 2680}});
  rows("ItemConfig", {"id"}, {{2003}, {2008}, {2011}});
  const struct {
    int kind, times;
    bool due;
    int tokenId, tokens;
    RecruitPrice::Means means;
    int amount;
  } cases[] = {
      {1, 1, true, 2003, 1, TOKENS, 2},    {1, 10, false, 2003, 19, TOKENS, 20},
      {2, 10, false, 2011, 19, GOLD, 800}, {3, 1, true, 2008, 50, FREE, 0},
      {3, 1, false, 2008, 2, TOKENS, 2},   {3, 1, false, 2008, 1, GOLD, 280},
      {3, 10, true, 2008, 20, TOKENS, 20}, {3, 10, true, 2008, 19, GOLD, 2680},
  };
  for (const auto& each : cases) {
    auto info = make<RecruitInfo>();
    info->type = each.kind;
    // A time equal to Now already counts as due.
    info->endTime = each.due ? Now : Now + 60000;
    RecruitModel::instance()->updateRecruitInfo(info);
    auto stack = make<UserItem>();
    // A later case with the same token reuses this itemID and so sets the count anew: 2008 goes
    // from 50 to 2 to 1, and with 1 the price must turn to gold.
    stack->itemID = stack->baseID = each.tokenId;
    stack->num = each.tokens;
    ItemModel::instance()->updateUserItem({stack});

    const RecruitPrice price = RecruitPrice::of(each.kind, each.times);
    EXPECT_EQ(std::pair(price.means, price.amount), std::pair(each.means, each.amount))
        << "case " << &each - cases;
  }
}

}  // namespace
