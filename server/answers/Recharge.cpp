/*
 * Turns paid bills into gold, VIP levels and month cards, and hands out the daily gift of the
 * card. Bills wait in paidBills with their amount; confirmBill takes the one the client names,
 * creditAtLogin those of the player who logs in, and both pass through creditBill to credit. The
 * player's Account wraps the very record that is sent to the client, so a change to it shows in
 * the next answer.
 */
#include "core/utilities/Split.h"
#include "game/state/player/GoodsInfo.h"
#include "game/state/shop/RechargeUtil.h"
#include "game/state/shop/VipUtil.h"
#include "net/commands/BagCmd.h"
#include "net/commands/RechargeCmd.h"
#include "net/commands/UserCmd.h"
#include "server/answers/Answers.h"
#include "server/answers/Hall.h"

namespace server {
namespace recharge {

struct Account {
  Account() {
    // told is declared below but already made here, as members are initialized before the
    // constructor's body runs.
    told->firstRecharge = true;
    told->endTime = told->receiveTime = 0;
  }
  const Ref<PlayerRecharge> told = make<PlayerRecharge>();
};

/// Bought gold counts for the VIP level; what comes on top does not.
void raiseVip(Player& player, int gold) {
  const int total = player.attributes[Keys::RECHARGE_AMOUNT] += gold;
  // One recharge can pass several thresholds, hence the loop; a level's row holds the total needed
  // to leave it. With 100 at level 0 and 500 at level 1, a total of 600 leads from 0 to 2,
  // provided the maximum allows it.
  int& vip = player.attributes[Keys::VIP_LEVEL];
  while (vip < VipUtil::getMaxVip() && total >= rowOf<VIPConfig>(vip)->rechargeGolden) ++vip;
}

int extraFor(int yuan, bool isFirst) {
  const int type = isFirst ? RechargeType::FIRST : RechargeType::NORMAL;
  for (const auto& option : RechargeUtil::getRechargeConfigsByType(type)) {
    if (option->rmb == yuan) return option->extra;
  }
  // An amount that matches no option is credited without an extra.
  return 0;
}

void credit(Request& request, int yuan, bool isMonthCard) {
  constexpr int GoldPerYuan = 10, CardDays = 30;
  Player& player = request.player;
  PlayerRecharge& account = *player.state<Account>().told;
  Bundle goods{money(Keys::GOLDEN, yuan * GoldPerYuan)};
  if (isMonthCard) {
    // A card that still runs is extended from its end, so no days are lost: one that ends 5 days
    // after midnight then ends 35 days after it. Otherwise the 30 days count from midnight, not
    // from the moment of purchase.
    account.endTime = std::max(account.endTime, player.clock.midnight()) + CardDays * Day;
  } else {
    // A month card doesn't come through here, so the bonus for the first recharge is kept for the
    // first ordinary one.
    const bool isFirst = std::exchange(account.firstRecharge, false);
    goods.push_back(money(Keys::GOLDEN, extraFor(yuan, isFirst)));
    if (isFirst) goods.push_back(item(VipUtil::FIRST_RECHARGE_GIFT_ID));
  }
  raiseVip(player, yuan * GoldPerYuan);
  hall::countRecharge(player, yuan * GoldPerYuan);
  const Ref<RewardsVO> given = player.give(goods);
  // The client has no handler for PUSH_GOODS_CHANGE, so it is told the whole bag
  if (!given->items.empty())
    request.pushTo(player, BagCmd::LIST_GOODS, list(listOf(player.userItemList)));
  // Pushed after raiseVip and give, so that the totals include what this bill has changed.
  request.pushTo(player, UserCmd::PLAYER_ATTRIBUTES,
                 list(player.totals({Keys::GOLDEN, Keys::RECHARGE_AMOUNT, Keys::VIP_LEVEL})));
  request.pushTo(player, RechargeCmd::LOAD_PLAYER_RECHARGE_INFO, list(0, &account));
}

/// Of a bill's id.
enum Field : std::size_t { Payer = 2, Kind };

int fieldOf(const std::string& billId, Field field) {
  const std::vector<int> fields = splitIntegers(billId);
  // An id with too few numbers gives 0 instead of a read past the end.
  return field < fields.size() ? fields[field] : 0;
}

/// Only once.
void creditBill(Request& request, const std::string& id, int& yuan) {
  // The amount is set to 0 before the credit, through a reference into paidBills. The entry itself
  // stays, so a bill asked for again is answered with 0, not NotPaid, and brings nothing more.
  if (yuan > 0)
    credit(request, std::exchange(yuan, 0), fieldOf(id, Field::Kind) == PayType::MONTH_CARD);
}

Ref<List> confirmBill(Request& request) {
  constexpr int NotPaid = 1;
  auto bill = request.players.paidBills.find(request[0].text());
  if (bill == request.players.paidBills.end()) return list(NotPaid);
  creditBill(request, bill->first, bill->second);
  return list(0);
}

/// A client that was started again no longer asks for what was paid before.
void creditAtLogin(Request& request, int cmd) {
  if (cmd != UserCmd::GET_LOGINMGR) return;
  for (auto& [id, yuan] : request.players.paidBills) {
    // Credited bills are zeroed and not erased, which keeps the loop over the map valid.
    if (fieldOf(id, Field::Payer) == request.player.id) creditBill(request, id, yuan);
  }
}

Ref<List> takeCardGift(Request& request) {
  Player& player = request.player;
  PlayerRecharge& account = *player.state<Account>().told;
  // Taking the gift sets receiveTime to now, which is past midnight, so the next one has to wait
  // until the clock's midnight has moved beyond it.
  require(account.endTime > request.now() && account.receiveTime < player.clock.midnight());
  account.receiveTime = request.now();
  const auto gift = rowOf<DropConfig>(constant(ConstantType::MONTH_CARD_REWARD));
  return list(0, player.give(bundleOf(gift->rewards)));
}

Ref<List> options(Request&) {
  auto all = RechargeUtil::getRechargeConfigsByType(RechargeType::FIRST);
  std::ranges::copy(RechargeUtil::getRechargeConfigsByType(RechargeType::NORMAL),
                    std::back_inserter(all));
  return list(0, listOf(all));
}

void setUp(Player& player) {
  if (!player.isVeteran) return;
  // Raises the total and the level directly, without credit, so a veteran gets no gold for it and
  // nothing is pushed.
  raiseVip(player, 6000);
  PlayerRecharge& account = *player.state<Account>().told;
  account.firstRecharge = false;
  account.endTime = player.clock.midnight() + 12 * Day;
}

}  // namespace recharge

Feature rechargeAnswers() {
  using namespace recharge;
  return {.answers =
              {
                  {RechargeCmd::LOAD_PLAYER_RECHARGE_INFO,
                   [](Request& request) { return list(0, request.player.state<Account>().told); }},
                  {RechargeCmd::GET_RECHARGE_INFO, confirmBill},
                  {RechargeCmd::RECEIVE_MONTH_CARD_DAILY_REWARD, takeCardGift},
                  {RechargeCmd::LIST_RECHARGE_CONFIG, options},
              },
          .setUp = recharge::setUp,
          .served = creditAtLogin};
}

}  // namespace server
