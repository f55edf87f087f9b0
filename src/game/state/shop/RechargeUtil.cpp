/*
 * Works out what the recharge screens show: whether the month card's gift is due, the first
 * recharge's multiple, and options from the client's table.
 */
#include "game/state/shop/RechargeUtil.h"

#include "game/state/Pages.h"
#include "game/state/shop/ShopConfigs.h"

namespace game {

int RechargeUtil::calDays(double time) {
  constexpr double Day = 86400000;
  // Yesterday at 23:00 gives -1 even shortly after midnight, since whole calendar days are
  // compared, not elapsed hours.
  return toInt32((Mobile::transTime(time, 0, 0, 0, 0) - Mobile::configServerDate(0, 0, 0, 0)) /
                 Day);
}

bool RechargeUtil::monthCardTips() {
  const Ref<PlayerRecharge> recharge = RechargeModel::instance()->playerRecharge;
  return recharge->endTime > Managers::maintimes().time() && calDays(recharge->receiveTime) < 0;
}

int RechargeUtil::firstRechargeMultiple() {
  const auto offer = LocalDataMgr::getCfg<RechargeConfigRow>(int{RechargeType::FIRST}, "type");
  // The division drops fractions: gold 60 with extra 120 gives 3, with extra 90 gives 2. The check
  // on gold also prevents a division by zero.
  return offer && offer->gold > 0 ? Value(offer->extra).integer() / offer->gold + 1 : 1;
}

RechargeOptions RechargeUtil::getRechargeConfigsByType(int type) {
  RechargeOptions options;
  for (const auto& row : LocalDataMgr::getAlikeCfg<RechargeConfigRow>(type)) {
    const auto& option = options.emplace_back(make<RechargeConfig>());
    option->id = row->id;
    option->type = row->type;
    option->rmb = row->rmb;
    option->gold = row->gold;
    // The table holds the extra gold as text, the record as a number.
    option->extra = Value(row->extra).integer();
  }
  sortBy(options, &RechargeConfig::id);
  return options;
}

void ChargeUtil::openChargeMainView() {
  Managers::windows().closeAllWindow();  // also those that a shortage of gold came over
  pages::recharge.visit();
}

}  // namespace game
