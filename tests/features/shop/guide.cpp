/*
 * Plays the shop's guide from its tabs to a bought pack, and checks that a jump marks the row that
 * sells the sought goods until its buy window opens.
 */
#include "game/state/rules/UIModelIDUtil.h"
#include "game/state/shop/VipModel.h"
#include "game/state/shop/VipUtil.h"
#include "support/GuideTest.h"

namespace features::shop {
namespace {

using namespace game;
using ShopGuide = support::GuideTest;

TEST_F(ShopGuide, LeadsThroughTheTabsToAPack) {
  const std::vector<Step> steps{{"ShopTabCtrl", "V11_1", "2", "giftBtn"},
                                {"VipLibaoView", "V11_2", "1", "VipLibaoRender:1/buyBtn"}};
  // The steps are handed over before the shop opens, and the same list is then followed, so what
  // is tapped cannot drift from what is guided.
  guideThrough(steps);
  play("open shop");
  follow(steps);
  run();
  EXPECT_EQ(VipModel::instance()->getVipLibaoCountById(VipUtil::levels().at(1)->giftId), 1);
}

TEST_F(ShopGuide, AJumpMarksTheRowThatSellsWhatIsSought) {
  constexpr int Mall = UIModelIDType::SHOP_ITEM;
  UIModelIDUtil::openViewById(Mall, UIModelGuideData::createData(Mall, "0|2020"));
  play("wait jumpMark \n tap 紫金钥匙/buyBtn \n wait ShopBuyWin \n gone jumpMark");
}

}  // namespace
}  // namespace features::shop
