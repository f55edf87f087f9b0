/*
 * Tests how answers of the shop and VIP commands change the models, without any screen. A test
 * sends a request and feeds in an answer list, or feeds in an answer with no request behind it,
 * then checks gold, item counts, purchase counts and the goods shown. Lists begin with a status, 0
 * for success. The same answer is often given twice, because totals may be set again while
 * purchases and costs must be counted once.
 */
#include "features/shop/ShopController.h"
#include "features/shop/VipController.h"
#include "game/state/campaign/DungeonModel.h"
#include "game/state/goods/items/ItemModel.h"
#include "game/state/shop/ShopRequests.h"
#include "game/state/shop/VipModel.h"
#include "support/StateTest.h"

namespace {

using namespace features::shop;
using namespace game;
using testing::Contains;
using testing::ElementsAre;
using testing::IsEmpty;

/// The player has 100 gold, and five of item 7 in stack 70.
struct ShopAnswers : support::StateTest {
  // The rows link mall entry 1 to item 7 and entry 2 to item 8, which the expected texts refer to.
  // The controllers are fetched for their effect alone, so that they are there when answers come.
  ShopAnswers() {
    rows("MallConfig", {"id", "baseId", "accountLimit"}, {{1, 7, 0}, {2, 8, 9}});
    rows("ItemConfig", {"id"}, {{7}, {8}});
    Managers::controllers().getInstance<ShopController>();
    Managers::controllers().getInstance<VipController>();
    // Turns shown goods into short text: an item reads as base id x count, a change as + and its
    // amount. 8x1; is one of item 8, +3; a gain of three.
    spies.watch<pages::goodsReceived>([](const GoodsList& goods, const Callback<>&) {
      std::string counts;
      for (const auto& each : goods) {
        auto item = each.as<UserItem>();
        counts += item ? std::to_string(item->baseID) + "x" + std::to_string(item->num) + ";"
                       : "+" + std::to_string(each.as<GoodsChangeVO>()->num) + ";";
      }
      return counts;
    });
    setAttribute(Keys::GOLDEN, 100);
    ItemModel::instance()->updateUserItem({stack(70, 7, 5)});
  }
  static Ref<UserItem> stack(double id, int baseId, int count) {
    auto item = make<UserItem>();
    item->itemID = id;
    item->baseID = baseId;
    item->num = count;
    return item;
  }
  // In an answer the count is the new total of the stack, not the difference.
  static Ref<GoodsChangeVO> changed(double id, int count) {
    auto change = make<GoodsChangeVO>();
    change->id = id;
    change->num = count;
    return change;
  }
  static int owned(int baseId) { return ItemModel::instance()->getItemCountByBaseId(baseId); }
  static Ref<MallConfig> row(int id) { return LocalDataMgr::getCfg<MallConfig>(id); }

  const Ref<ShopModel> model = ShopModel::instance();
};

TEST_F(ShopAnswers, APurchaseShowsTheGainAndCountsWhatWasAskedFor) {
  requestShopItems(row(1), 3, 60);
  // Stack 70 goes from 5 to 8, so the gain shown is 3, and gold becomes the 40 given in the
  // answer. Stack 80 is new and shown whole.
  answer(1001, list(0, 40, list(changed(70, 8)), list(stack(80, 8, 1))));
  EXPECT_THAT(spies.take(), ElementsAre("goodsReceived +3;8x1;"));
  EXPECT_EQ(std::tuple(attribute(Keys::GOLDEN), owned(7), owned(8)), std::tuple(40, 8, 1));
  EXPECT_THAT(model->updateShopList, ElementsAre(model->getDailyItem(1)));

  pages::goodsReceived.close();
  // Here stack 70 comes as a whole stack of 9 although 8 are owned: the growth of 1 is shown. The
  // same answer again brings no growth and shows nothing.
  answerLate(1001, list(0, 20, list(), list(stack(70, 7, 9))));
  EXPECT_THAT(spies.take(), ElementsAre("goodsReceived 7x1;"));
  EXPECT_EQ(std::tuple(attribute(Keys::GOLDEN), owned(7)), std::tuple(20, 9));
  answerLate(1001, list(0, 20, list(), list(stack(70, 7, 9))));
  EXPECT_THAT(spies.take(), testing::IsEmpty()) << "nothing has grown";
  // Still the 3 that were ordered, as the two late answers had no order to count.
  EXPECT_EQ(model->getItemCountByMallId(1), 3);
}

TEST_F(ShopAnswers, NoCountIsOrderedThatARequestCannotCarry) {
  // 32768 is one more than a signed 16-bit number can hold.
  for (int count : {-1, 0, 32768}) {
    requestShopItems(row(1), count, 0);
    requestQuickBuy({mallItem(1, count)}, 0);
  }
  EXPECT_THAT(sent(), IsEmpty());
}

TEST_F(ShopAnswers, AQuickBuyAddsToTheCountsAndBecomesThePresets) {
  // Entry 1 starts with a count of 2 and entry 2 with a preset of 6. Entry 99 has no row in the
  // configuration and must do no harm.
  answerLate(1004, list(0, list(list(1, 2), list(99, 1)), list(), list(), list(list(2, 6))));
  EXPECT_TRUE(CmdReqMgr::instance().cmdReqState(1004));
  EXPECT_EQ(model->getQuickBuyItemByMallId(2)->amount, 6);

  const MallItems chosen{mallItem(1, 3), mallItem(2, 0)};
  requestQuickBuy(chosen, 60);
  // Changed after sending to prove that the order keeps its own amounts: count and preset below
  // use 3, not 7.
  chosen[0]->amount = 7;
  answer(1005, list(0, 40, list(changed(70, 8)), list()));
  // The repeat finds no open order, so the count is 2 + 3 = 5 and the goods are shown once.
  answerLate(1005, list(0, 40, list(changed(70, 8)), list()));
  EXPECT_EQ(model->getItemCountByMallId(1), 5);
  EXPECT_EQ(model->getQuickBuyItemByMallId(1)->amount, 3);
  // The order replaces the presets, and an amount of 0 leaves none behind.
  EXPECT_FALSE(model->getQuickBuyItemByMallId(2));
  EXPECT_THAT(spies.take(), ElementsAre("goodsReceived 7x3;"));
  EXPECT_EQ(owned(7), 8);
}

TEST_F(ShopAnswers, TheSecretStoreTakesGoldOnlyForARefreshPaidWithIt) {
  // Sets the price of a refresh to 20. The store's answer carries no gold total, so the client has
  // to subtract the price itself.
  constants({{40, 20}});
  auto store = [](Ref<List> exchanges) {
    return list(0, list(4, 5), exchanges, list(changed(70, 4)), 1, 2, Now);
  };
  auto exchanged = [&] {
    return std::pair(model->getMysteryShopByShopID(4), model->getMysteryShopByShopID(5));
  };
  requestSwop(4);
  answer(1003, list(0, make<RewardsVO>()));
  requestSecretStore(SecretStoreRefresh::FREE_OR_TOKEN);
  answer(1002, store(list(list(5, 2))));
  EXPECT_EQ(exchanged(), std::pair(1, 2));
  // Gold stays at 100 because this refresh was not ordered with gold, while item 7 falls from 5 to
  // 4.
  EXPECT_EQ(std::tuple(attribute(Keys::GOLDEN), owned(7)), std::tuple(100, 4));

  requestSecretStore(SecretStoreRefresh::GOLD);
  answer(1002, store(list()));
  // A repeated answer must not charge again: 100 - 20 leaves 80, not 60.
  answerLate(1002, store(list()));
  EXPECT_EQ(exchanged(), std::pair(0, 0));
  EXPECT_EQ(attribute(Keys::GOLDEN), 80);
  EXPECT_EQ(std::tuple(model->moneyRefreshTimes, model->freeRefresh, model->refreshTime),
            std::tuple(1, 2, Now));
  EXPECT_THAT(topics(), Contains("UPDATE_GET_SECRETSTORE_INFO"));
}

TEST_F(ShopAnswers, AVipPackIsCountedOnce) {
  const Ref<VipModel> vip = VipModel::instance();
  // Pack 8 starts with a count of 1, and the trailing 4 goes to the dungeon model.
  answerLate(2601, list(0, list(list(8, 1)), 4));
  EXPECT_TRUE(vip->vipLiBaoReqSended);
  EXPECT_EQ(DungeonModel::ins()->buyChallengeTimes, 4);

  requestVipGift(8);
  answer(2602, list(0, list(), list(), list(stack(80, 8, 1))));
  EXPECT_THAT(spies.take(), ElementsAre("goodsReceived 8x1;"));
  // Without an open request the stack still takes its new total of 2, but the pack's count stays
  // at 1 + 1 = 2.
  answerLate(2602, list(0, list(), list(changed(80, 2)), list()));
  EXPECT_EQ(std::tuple(vip->getVipLibaoCountById(8), owned(8)), std::tuple(2, 2));
}

TEST_F(ShopAnswers, ARefusalIsToldAndChangesNothing) {
  // Empties what the setup has announced, so that the check after the loop sees the refusals
  // alone.
  topics();
  for (int cmd : {1001, 1002, 1003, 1004, 1005, 2601, 2602}) {
    answerLate(cmd, list(Refused));
    // An answer without content is passed over in silence: the one toast comes from the refusal
    // before it.
    answerLate(cmd, nullptr);
    EXPECT_THAT(toasts.take(), ElementsAre("refused")) << cmd;
  }
  EXPECT_THAT(topics(), IsEmpty());
  EXPECT_FALSE(CmdReqMgr::instance().cmdReqState(1004));
}

}  // namespace
