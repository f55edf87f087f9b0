/*
 * Shows the month card from the end time in the player's recharge record. build() sets the
 * picture, the buttons and the gift list once, then calls update() for the days left and the claim
 * state, which the hall has redrawn on later news.
 */
#include "features/hall/daily/MonthCardView.h"

#include "data/types/ConstantType.h"
#include "data/types/ResPath.h"
#include "game/state/Answer.h"
#include "game/state/Links.h"
#include "game/state/goods/GoodsConfigs.h"
#include "game/state/goods/rewards/RewardsUtil.h"
#include "game/state/player/GoodsInfo.h"
#include "game/state/shop/RechargeUtil.h"
#include "game/widgets/lists/Lists.h"
#include "game/widgets/lists/RowParts.h"
#include "game/widgets/vip/ChargeItemBox.h"
#include "net/commands/RechargeCmd.h"

namespace features::hall {

void MonthCardView::build() {
  skin().button("charge", [] { buy(); });
  skin().button("getReward", [] { request(RechargeCmd::RECEIVE_MONTH_CARD_DAILY_REWARD); });
  skin().image("picture")->setSource(std::string(ResPath::UI_ACTIVITY_BMP_IMG) + "card.img");
  if (auto gift = LocalDataMgr::getCfg<DropConfig>(constant(ConstantType::MONTH_CARD_REWARD))) {
    hListIn<ChargeItemBox>(skin(), "rewards", 20)
        ->updateData(listOf(RewardsUtil::handlerRewards(gift->rewards)));
  }
  update();
}

void MonthCardView::update() {
  const double endTime = RechargeModel::instance()->playerRecharge->endTime;
  // Without an end time the days count as 0, which looks the same as a card that has run out.
  const int daysLeft = endTime > 0 ? RechargeUtil::calDays(endTime) : 0;
  const bool isRunning = daysLeft > 0;
  // The tab's red dot uses the same rule, so a running card counts as taken exactly when the dot
  // is off.
  const bool isTaken = isRunning && !RechargeUtil::monthCardTips();
  skin()
      .text("remainDays")
      ->setText(isRunning ? "剩余天数:" + std::to_string(daysLeft) : "尚未购买");
  showClaim(skin(), "getReward", "giftState", isRunning, isTaken);
}

void MonthCardView::buy() {
  const int price = constant(ConstantType::MONTH_CARD_COST);
  game::links().pay(price, GoodsInfoUtil::trans(PayType::MONTH_CARD, 1, price));
}

}  // namespace features::hall
