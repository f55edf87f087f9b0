/*
 * Shows the recharge page: VIP progress above, and below it a scrolling column with the month card
 * and the gold options. Opening the page draws the VIP part at once and the offers as soon as a
 * list is in the model; otherwise it requests one, and updateData draws them when it arrives. The
 * level and total last shown are kept, so that a change in either redraws the VIP part. Whether
 * the player still has the first recharge open decides both the title and the options.
 */
#include "features/recharge/ChargeMainView.h"

#include "data/types/ConstantType.h"
#include "features/recharge/ChargeItemComp.h"
#include "game/state/Answer.h"
#include "game/state/Links.h"
#include "game/state/Pages.h"
#include "game/state/player/GoodsInfo.h"
#include "game/state/shop/RechargeUtil.h"
#include "game/state/shop/VipUtil.h"
#include "game/widgets/bars/ProcessBar.h"
#include "game/widgets/lists/Lists.h"
#include "game/widgets/vip/ChargeItemBox.h"
#include "net/commands/RechargeCmd.h"

namespace features::recharge {

namespace {

// The price is read from the constants on each use, for the label as well as for the payment. The
// second button closes the player's info page, if shown, before it goes to the month card tab of
// the hall.
class MonthCardOffer : public View {
 public:
  MonthCardOffer() {
    _skin.text("rmb")->setText(std::to_string(price()) + "元");
    _skin.button("charge", [] {
      game::links().pay(price(), GoodsInfoUtil::trans(PayType::MONTH_CARD, 1, price()));
    });
    _skin.button("gotoView", [] {
      if (pages::playerInfo.shown()) pages::playerInfo.close();
      pages::hall.visit({pages::HallTab::MONTH_CARD}, {.toHistory = false, .forceRefresh = true});
    });
  }

 private:
  static int price() { return constant(ConstantType::MONTH_CARD_COST); }

  const Skin _skin{*this, "Charge.MonthCard"};
};

}  // namespace

ChargeMainView::ChargeMainView()
    : BackdropScene("Charge.MainView"), _scroller(scrollerOver(_skin, "list", _offers)) {
  constexpr int HintText = 5504;
  constexpr double NextBadgeScale = 0.6;
  _skin.button("privilege", [] { pages::vipPrivileges.open(); });
  _skin.label("vipInfo2", HintText);
  _nextVip->setScaleX(NextBadgeScale);
  _nextVip->setScaleY(NextBadgeScale);
}

void ChargeMainView::refresh(const Value&) {
  showVip();
  // A list of either type is enough to draw without a new request; options fills in when the type
  // needed is the empty one.
  const bool isListed = !_model->getRechargeConfigArrayByType(RechargeType::FIRST).empty() ||
                        !_model->getRechargeConfigArrayByType(RechargeType::NORMAL).empty();
  isListed ? showOffers() : request(RechargeCmd::LIST_RECHARGE_CONFIG);
}

void ChargeMainView::updateData(const Topics& typeStack) {
  const bool recharged = typeStack.contains(UpdateType::UPDATE_LOAD_PLAYER_RECHARGE_INFO);
  // A change of level or total is found by comparing with what is shown, whatever the topic. A
  // recharge also redraws the offers, since it can end the first recharge and so switch their
  // type.
  if (recharged || _level != VipUtil::level() || _total != VipUtil::rechargeTotal()) showVip();
  if (recharged || typeStack.contains(UpdateType::UPDATE_LIST_RECHARGE_CONFIG)) showOffers();
}

void ChargeMainView::showVip() {
  constexpr int ToGoText = 5500;
  _level = VipUtil::level();
  _total = VipUtil::rechargeTotal();
  const Ref<VIPConfig> row = VipUtil::row();
  // The highest level is the one with no configured level after it.
  const bool isHighest = !LocalDataMgr::getCfg<VIPConfig>(_level + 1);
  // Without a row the threshold equals the total, so nothing is left to go. With a total of 300
  // and a threshold of 500, the text tells 200.
  const int threshold = row ? row->rechargeGolden : _total;
  barIn(_skin, "process", "percent")->setCurrent(_total, threshold);
  _skin.text("vipInfo")->setHtmlText(isHighest ? "已是最高vip等级"
                                               : textOf(ToGoText, threshold - _total));
  showBadges(isHighest);
  showPack(isHighest ? _level : _level + 1);
}

void ChargeMainView::showBadges(bool isHighest) {
  _currentVip->setVip(_level);
  // The shift is added to the position kept at the start, not to the current one, so repeated
  // calls do not push the badge further along.
  _currentVip->setX(_badgeX + VipItemComp::shiftFor(_level));
  _nextVip->setVip(_level + 1);
  _nextVip->setVisible(!isHighest);
}

// Both titles get their numbers, but exactly one is visible: the first recharge title while that
// recharge is open, otherwise the VIP title.
void ChargeMainView::showPack(int level) {
  constexpr int Gap = 20;
  _packTitle->setVip(level);
  _packTitle->setVisible(!isFirstRecharge());
  _firstTitle->setVip(RechargeUtil::firstRechargeMultiple());
  _firstTitle->setVisible(isFirstRecharge());
  hListIn<ChargeItemBox>(_skin, "pack", Gap)->updateData(listOf(VipUtil::getVipReward()));
}

// The list from the model goes first; when it has none of the wanted type, the options come from
// RechargeUtil.
RechargeOptions ChargeMainView::options() const {
  const int type = isFirstRecharge() ? RechargeType::FIRST : RechargeType::NORMAL;
  const RechargeOptions listed = _model->getRechargeConfigArrayByType(type);
  return listed.empty() ? RechargeUtil::getRechargeConfigsByType(type) : listed;
}

void ChargeMainView::showOffers() {
  constexpr double Margin = 10, Gap = 5;
  // The column is rebuilt whole, so the old offers must go first, or they would stay under the new
  // ones.
  DisplayRemover::clearContainer(_offers);
  double top = Margin;
  const auto stack = [&](const Ref<View>& offer) {
    offer->setY(top);
    // Each offer starts 5 below the end of the one before: a month card 100 high stands at 10, and
    // the first option at 115.
    top += offer->height() + Gap;
    _offers->addChild(offer);
  };
  stack(make<MonthCardOffer>());
  for (const Ref<RechargeConfig>& option : options()) stack(make<ChargeItemComp>(option));
  // The scroller is told only after the last offer is added, when the height of the column is
  // final.
  _scroller->contentUpdate();
}

}  // namespace features::recharge
