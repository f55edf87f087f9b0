/*
 * Buys, redeems, refreshes and recruits, and compares what the client worked out with the gold
 * taken and the goods received. A test reads gold() first, sends its requests, lets run() bring
 * the answers and then reads the models again. Prices are worked out before the request goes out,
 * since a purchase may change what the next one costs.
 */
#include "game/state/Pages.h"
#include "game/state/goods/heroes/HeroModel.h"
#include "game/state/goods/heroes/HeroRequests.h"
#include "game/state/goods/items/ItemModel.h"
#include "game/state/goods/items/ItemRequests.h"
#include "game/state/player/UserModel.h"
#include "game/state/shop/RecruitUtil.h"
#include "game/state/shop/ShopRequests.h"
#include "game/state/shop/ShopUtil.h"
#include "game/state/shop/VipModel.h"
#include "game/state/shop/VipUtil.h"
#include "support/GameTest.h"
#include "support/PageSpies.h"

namespace {

using namespace game;

/// With the game's own tables and the stand-in server: what is shown, sent and taken agrees.
struct ShopTrade : support::GameTest {
  ShopTrade() { spies.watch<pages::goodsReceived, pages::heroReveal>(); }

  // Compares the client's gold with the server's on each call, so a call is a check in itself and
  // belongs after a run(), when both sides have settled.
  int gold() {
    const int told = toInt32(UserModel::getIns()->getAttributeValue(server::Keys::GOLDEN));
    EXPECT_EQ(told, player().value(server::Keys::GOLDEN));
    return told;
  }
  static int owned(int baseId) { return ItemModel::instance()->getItemCountByBaseId(baseId); }

  support::PageSpies spies;
};

TEST_F(ShopTrade, EveryRowCostsWhatItShowsUpToItsLimit) {
  for (const auto& row : ShopUtil::getShopItem()) {
    // A row without a limit has no remaining count and is bought three times; a limited one is
    // bought until nothing is left.
    const int count = ShopUtil::getRemaining(row).value_or(3);
    const int price = ShopUtil::getItemsPriceByMallCfg(row, count), before = gold();
    const int had = owned(row->baseId);
    requestShopItems(row, count, price);
    run();
    // Sent after the first purchase has been answered, so that the limit is already reached. Gold
    // and goods are compared after this request too, and so it must change neither.
    if (ShopUtil::getLimit(row) > 0) requestShopItems(row, 1, 0);  // one too many
    run();
    EXPECT_EQ(gold(), before - price) << row->name;
    EXPECT_EQ(owned(row->baseId), had + count) << row->name;
  }
}

TEST_F(ShopTrade, AQuickBuyIsRememberedByTheNextLogin) {
  requestQuickBuy({mallItem(4002, 2), mallItem(3005, 1)}, 0);
  run();
  play("login veteran");
  EXPECT_EQ(ShopModel::instance()->getQuickBuyItemByMallId(4002)->amount, 2);
  EXPECT_EQ(ShopModel::instance()->getAccountItem(3005)->amount, 1);
}

TEST_F(ShopTrade, ACouponCountsAsAPurchaseOnBothSides) {
  const auto coupon = LocalDataMgr::getCfg<CouponsConfig>(1);
  const auto row = LocalDataMgr::getCfg<MallConfig>(coupon->mallId);
  // Two coupons in turn must raise the count of the row they stand for to 1 and then to 2, as if
  // it had been bought.
  for (int bought : {1, 2}) {
    ItemRequests::useCoupon(*ItemModel::instance()->getItemByBaseId(coupon->baseId), 0);
    run();
    EXPECT_EQ(ShopModel::instance()->getItemCountByMallId(row->id), bought);
  }
  // The client works out this price with the two coupons counted. If the server left them out, a
  // price that depends on earlier purchases would differ from the gold it takes.
  const int price = ShopUtil::getItemsPriceByMallCfg(row, 1), before = gold();
  requestShopItems(row, 1, price);
  run();
  EXPECT_EQ(gold(), before - price);
}

TEST_F(ShopTrade, PacksAreSoldOnceAndUpToThePlayersLevel) {
  const auto own = VipUtil::row(), next = LocalDataMgr::getCfg<VIPConfig>(own->id + 1);
  const int before = gold();
  // Three requests go out in a row: the pack of the player's own level, the same again, and that
  // of the next level. Gold may fall by the first price alone.
  for (int giftId : {own->giftId, own->giftId, next->giftId}) requestVipGift(giftId);
  run();
  EXPECT_EQ(gold(), before - own->price);
  EXPECT_EQ(VipModel::instance()->getVipLibaoCountById(own->giftId), 1);
}

TEST_F(ShopTrade, TheSecretStoreRefreshesForFreeThenForTokensThenForGold) {
  const Ref<ShopModel> model = ShopModel::instance();
  requestSecretStore();
  run();
  const int before = gold();
  // The number is taken up front because the requests are sent without a run() between them. It
  // uses up the free refreshes and the tokens, which leaves the GOLD request as the one that costs
  // gold.
  for (int left = model->freeRefresh + owned(2004); left > 0; --left) {
    requestSecretStore(SecretStoreRefresh::FREE_OR_TOKEN);
  }
  requestSecretStore(SecretStoreRefresh::GOLD);
  run();
  EXPECT_EQ(gold(), before - constant(ConstantType::MYSTERYSHOP_REFRESH));
  ASSERT_FALSE(model->mysteryShopArr.empty());

  requestSwop(model->mysteryShopArr[0]);
  run();
  EXPECT_EQ(model->getMysteryShopByShopID(model->mysteryShopArr[0]), 1);
  // The result is dropped on purpose: the call is made for its comparison of both sides after the
  // exchange.
  gold();
}

/// After more the page would still show one left, which the server refuses.
TEST_F(ShopTrade, EveryOfferOfTheSecretStoreIsForOneExchange) {
  for (const auto& row : LocalDataMgr::getAllCfgsByName<SwopConfig>())
    EXPECT_EQ(row->num, 1) << row->goods;
}

TEST_F(ShopTrade, TheRecruitTabCountsTokensThatComeMeanwhile) {
  // The tab is already open when seven tokens arrive, so 500 + 7 = 507 must appear without opening
  // it again.
  play("open shop \n wait \"500/1\" \n server give 0_2003_7 \n wait \"507/1\"");
}

TEST_F(ShopTrade, TheFirstBigDrawIsFreeAndEachRoundEndsWithAGoodHero) {
  const Ref<RecruitModel> model = RecruitModel::instance();
  const int before = gold(), heroes = HeroModel::instance()->heroHash().length();
  ASSERT_TRUE(ShopUtil::recruitTip());
  // The single draw is free and the ten are paid, so gold falls by the price of ten while 1 + 10 =
  // 11 heroes arrive.
  for (int count : {1, 10}) HeroRequests::recruit(RecruitType::BIG_RECRUIT, count, false);
  run(1000);
  EXPECT_FALSE(ShopUtil::recruitTip());
  EXPECT_EQ(gold(), before - constant(ConstantType::RECRUIT_BIG_TEN_ID));
  EXPECT_EQ(HeroModel::instance()->heroHash().length(), heroes + 11);
  EXPECT_GE(LocalDataMgr::getCfg<RoleConfig>(model->recruitHero.at(8)->base)->starLevel, 5);
}

}  // namespace
