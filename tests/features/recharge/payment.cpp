/*
 * Tests payments from the order to the gold, the VIP level and the month card. Links start a
 * payment, dialogs are confirmed by script, and the effects are read from UserModel and
 * RechargeModel. Gold is compared with its value before the step, so a reward given twice would
 * show.
 */
#include "game/state/Pages.h"
#include "game/state/goods/items/ItemModel.h"
#include "game/state/player/GoodsInfo.h"
#include "game/state/player/UserModel.h"
#include "game/state/shop/RechargeUtil.h"
#include "game/state/shop/VipUtil.h"
#include "net/commands/RechargeCmd.h"
#include "support/GameTest.h"
#include "support/PageSpies.h"

namespace {

using namespace game;

struct Recharging : support::GameTest {
  Recharging() : GameTest("newcomer") { spies.watch<pages::goodsReceived>(); }

  // Returns once the success message has been confirmed, so callers can check the effects right
  // away.
  void pay(int payType, int yuan) {
    game::links().pay(yuan, GoodsInfoUtil::trans(payType, {}, yuan));
    play("tap 确定 \n wait 您的付费已成功！ \n tap 确定");
  }
  static double gold() { return UserModel::getIns()->getAttributeValue(server::Keys::GOLDEN); }
  static bool isFirst() { return RechargeModel::instance()->playerRecharge->firstRecharge; }

  support::PageSpies spies;
};

TEST_F(Recharging, APaidOptionBringsItsGoldOnceAndTheNextVipLevel) {
  request(RechargeCmd::LIST_RECHARGE_CONFIG);
  run();
  ASSERT_TRUE(isFirst());
  const auto option = RechargeModel::instance()->getRechargeConfigArrayByType(1).at(0);
  const double before = gold();
  pay(PayType::NORMAL, option->rmb);
  // Asks again about the bill that has just been paid. The gold below must still have grown by one
  // payment, option plus extra.
  request(RechargeCmd::GET_RECHARGE_INFO, gameServer().players.paidBills.begin()->first);
  run();
  EXPECT_EQ(gold(), before + option->gold + option->extra);
  EXPECT_EQ(VipUtil::level(), 1);
  EXPECT_FALSE(isFirst());
}

TEST_F(Recharging, TheMonthCardGivesItsGiftOnceADay) {
  EXPECT_FALSE(RechargeUtil::monthCardTips());
  pay(PayType::MONTH_CARD, constant(ConstantType::MONTH_CARD_COST));
  EXPECT_EQ(RechargeUtil::calDays(RechargeModel::instance()->playerRecharge->endTime), 30);
  // Taking the gift turns the tip off, and a day later it is on again, which the second round
  // proves.
  for (int day = 0; day < 2; ++day) {
    EXPECT_TRUE(RechargeUtil::monthCardTips());
    const double before = gold();
    request(RechargeCmd::RECEIVE_MONTH_CARD_DAILY_REWARD);
    run();
    EXPECT_GT(gold(), before);
    EXPECT_FALSE(RechargeUtil::monthCardTips());
    play("clock +1d");
  }
}

TEST_F(Recharging, ABillThatTheServerDoesNotKnowStaysOpenInSilence) {
  play("fault GET_RECHARGE_INFO refused -2");
  game::links().pay(6, GoodsInfoUtil::trans());
  play("tap 确定 \n rest 3s");
  EXPECT_FALSE(shows("您的付费已成功！"));
  // Nothing is tapped after the fault is lifted: the success message must come from the client
  // asking again by itself.
  play("mend \n wait 您的付费已成功！");
}

}  // namespace
