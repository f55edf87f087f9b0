/*
 * Opens the bag of a newcomer with exactly the goods a test names, uses them through the windows
 * and then looks at the list and the item model. The coupon tests use the default player instead
 * and move the clock to let coupons expire. Together they cover counts, keys, the order of the
 * list and prices.
 */
#include <gmock/gmock.h>

#include "features/bag/ItemUseWin.h"
#include "game/state/Pages.h"
#include "game/state/player/PlayerAttributeKeys.h"
#include "game/state/player/UserModel.h"
#include "support/GameTest.h"

namespace features::bag {
namespace {

constexpr int Chest = 3001, Key = 2017, Purse = 4001;

int owned(int baseId) {
  return ItemModel::instance()->getItemCountByBaseId(baseId);
}

struct ItemBag : support::GameTest {
  ItemBag() : GameTest("newcomer") {}
  // Each entry of goods ends in base id and count, and "|" separates entries: "0_3001_7|0_2017_4"
  // gives seven chests and four keys. The goods are given before the bag opens, so they are part
  // of its first list.
  void openWith(const std::string& goods) {
    play("login newcomer \n server give " + goods + "\n open bag");
  }
};

TEST_F(ItemBag, SmallStacksAreUsedOneByOneAndLeaveTheList) {
  openWith("0_4001_2");
  play("tap userBtn \n tap GetItemPage/okBtn");
  EXPECT_EQ(textAt("ItemBagComp/countTF"), "1个");
  play("tap userBtn \n tap GetItemPage/okBtn");
  EXPECT_FALSE(shows("ItemBagComp"));
}

TEST_F(ItemBag, ACountOfNoneClosesTheWindowWithoutUsing) {
  openWith("0_4001_5");
  // Ten up and ten down leaves a count of none. Confirming that must only close the window; the
  // next try, left at its default, uses one of the five.
  play("tap userBtn \n tap add10Btn \n tap minus10Btn \n tap useBtn \n gone ItemUseWin");
  EXPECT_EQ(owned(Purse), 5);
  play("tap userBtn \n tap useBtn");
  EXPECT_EQ(owned(Purse), 4);
}

TEST_F(ItemBag, BoxesOpenAsFarAsTheirKeysGo) {
  openWith("0_3001_7|0_2017_4");
  // Asking for ten more is cut to the four keys, so 7 - 4 = 3 chests remain and no key.
  play("tap 黄铜宝箱/userBtn \n tap add10Btn \n tap useBtn");
  EXPECT_EQ(owned(Chest), 3);
  EXPECT_EQ(owned(Key), 0);

  const auto chest = LocalDataMgr::getCfg<ItemConfig>(Chest);
  const auto stack = ItemModel::instance()->getItemByBaseId(Chest);
  EXPECT_EQ(BagRules::mostUsable(*stack, *chest), 0);
  // Changes the loaded table row. With this type no key is asked for, and the most usable is the
  // whole stack of 3 instead of 0.
  chest->childType = ItemConstant::VIP_TYPE;
  EXPECT_EQ(BagRules::mostUsable(*stack, *chest), 3);
}

TEST_F(ItemBag, WhatComesStandsAtTheEndUntilTheBagIsOpenedAgain) {
  openWith("0_2001_1");
  play("server give 0_4001_1|0_5001_1 \n rest 200");
  // The purse arrives while the bag is open and is put behind what was there, at place 2. Opening
  // the bag again sorts the list and brings it to place 1.
  EXPECT_EQ(textAt("ItemBagComp:2/nameTF"), "小银袋");
  EXPECT_FALSE(shows("ItemBagComp:3"));
  play("tap homepage");
  EXPECT_THAT(ItemModel::instance()->newItems, testing::IsEmpty());
  play("open bag");
  EXPECT_EQ(textAt("ItemBagComp:1/nameTF"), "小银袋");
}

struct BagCoupons : support::GameTest {};

TEST_F(BagCoupons, EachTellsWhatItsNextUseCosts) {
  play("open bag \n tap couponBtn \n wait CouponRender");
  const int before = playerHas(PlayerAttributeKeys::GOLDEN);
  // The price must be read before the use, because the coupon shows the cost of the next use and
  // may change afterwards.
  const std::string price = textAt("CouponRender/sellTF");
  play("tap userItem \n tap GetItemPage/okBtn");
  EXPECT_EQ(std::to_string(before - playerHas(PlayerAttributeKeys::GOLDEN)), price);
}

TEST_F(BagCoupons, OnlyThoseThatHaveExpiredAreSold) {
  play("open bag \n tap couponBtn \n tap 出售过期");
  EXPECT_EQ(owned(5003), 0);
  EXPECT_EQ(textAt("CouponRender:2/nameTF"), "灵茶优惠券");
  // Two days and two seconds later just under a day is left, hence "0天23小时". One more day lets
  // this coupon expire, and only then can it be sold.
  play("clock +2d \n rest 2s");
  EXPECT_THAT(textAt("CouponRender:2/timeTF"), testing::StartsWith("0天23小时"));
  play("clock +1d \n wait CouponRender:2/sellBtn \n tap 出售过期");
  EXPECT_EQ(textAt("CouponRender/nameTF"), "仙露优惠券");  // it has no time
  EXPECT_FALSE(shows("CouponRender:2"));
}

}  // namespace
}  // namespace features::bag
