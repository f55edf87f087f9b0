/*
 * Runs the mystery shop page: a list of swap offers, the player's funds, and a renewal of the
 * offers by time or by hand. build asks for the shop's contents; the topic that reports them
 * redraws the offers and restarts the countdown from the model's refreshTime. When the countdown
 * ends, the page asks for new contents by itself, at most once until a renewal time in the future
 * is known. Refreshing by hand uses free refreshes or tokens first and gold only when both are
 * gone.
 */
#include "features/hall/sale/MysteryShopView.h"

#include "data/types/ConstantType.h"
#include "game/state/Answer.h"
#include "game/state/Texts.h"
#include "game/state/furnace/BoilerOpenUtil.h"
#include "game/state/goods/items/AllItemUtil.h"
#include "game/state/goods/items/ItemModel.h"
#include "game/state/goods/rewards/RewardsUtil.h"
#include "game/state/history/RecordUtil.h"
#include "game/state/player/PlayerAttributeKeys.h"
#include "game/state/player/UserModel.h"
#include "game/state/rules/ErrorCodeUtil.h"
#include "game/state/rules/QuickGuideUtil.h"
#include "game/state/shop/ShopModel.h"
#include "game/state/shop/ShopRequests.h"
#include "game/state/shop/VipUtil.h"
#include "game/widgets/cards/HeroParts.h"
#include "game/widgets/goods/Cells.h"
#include "game/widgets/lists/Lists.h"

namespace features::hall {

namespace {

std::string stockHtml(int count) {
  return colored(std::to_string(count), count > 0 ? ColorType::GREEN : ColorType::RED);
}

}  // namespace

void MysteryShopView::build() {
  skin().button("refine", [] { BoilerOpenUtil::openBoilerView(); });
  skin().button("record", [] { RecordUtil::openRecordView(RecordInfoType::SECRET_STORE); });
  skin().button("refresh", {this, &MysteryShopView::refresh});
  skin().text("downComp.refreshTime")->setText(TimeFormater::getStopwatchString(0));
  listIn<MysterShopComp>(skin(), "list", 5);
  showFunds();
  requestSecretStore();
}

void MysteryShopView::update() {
  // A refreshTime of 0 means that no renewal is known yet, so no countdown starts and the clock
  // keeps the zero time set by build.
  if (const double renewed = ShopModel::instance()->refreshTime; renewed > 0) {
    // The interval is in seconds and refreshTime in milliseconds: an interval of 60 puts the
    // renewal 60000 ms after refreshTime.
    const double renewal = renewed + constant(ConstantType::MYSTERY_SHOP_REFRESH) * 1000.0;
    // Only a renewal that still lies ahead permits the next request of its own. If the answer
    // brought an old time, clearing the flag here would make the page ask again and again.
    if (renewal > Managers::maintimes().time()) _hasAskedByItself = false;
    countDownTo(renewal);
  }
  showFunds();
}

void MysteryShopView::updateData(const Topics& typeStack) {
  if (typeStack.contains(UpdateType::UPDATE_GET_SECRETSTORE_INFO)) return updateShopData();
  if (typeStack.contains(UpdateType::UPDATE_SWOP_ITEMS)) updateAllComp();
}

void MysteryShopView::updateShopData() {
  showOffers();
  update();
}

// A swap changes the counts and the funds but not the renewal time, so the countdown is left
// alone.
void MysteryShopView::updateAllComp() {
  showOffers();
  showFunds();
}

void MysteryShopView::showOffers() {
  listIn<MysterShopComp>(skin(), "list")->updateData(listOf(ShopModel::instance()->mysteryShopArr));
}

void MysteryShopView::showFunds() {
  constexpr int TokensText = 8503;
  const Skin foot = skin().in("downComp");
  const auto vip = VipUtil::row();
  skin().text("xianhun")->setText(Value(playerHas(PlayerAttributeKeys::XIAN_HUN)).text());
  skin().text("gold")->setText(Value(playerHas(PlayerAttributeKeys::GOLDEN)).text());
  foot.text("refreshTxt")->setHtmlText(textOf(TokensText, stockHtml(tokens())));
  foot.text("refreshTxt2")
      ->setHtmlText("当前拥有免费刷新次数" + stockHtml(ShopModel::instance()->freeRefresh) + "/" +
                    std::to_string(vip ? vip->maxFreeAmount : 0) + "次");
  priceIn(foot, "price", PlayerAttributeKeys::GOLDEN, constant(ConstantType::MYSTERYSHOP_REFRESH));
  foot.show("price", costsGold());
}

void MysteryShopView::countDownTo(double renewal) {
  _countdown.start(renewal, skin().text("downComp.refreshTime"),
                   {this, &MysteryShopView::renewalDue});
}

void MysteryShopView::renewalDue() {
  constexpr double UntilTheAnswer = 7200000;
  // exchange returns the old flag while setting it, so the first expiry sends the request and
  // further ones send nothing until update clears the flag.
  if (!std::exchange(_hasAskedByItself, true)) requestSecretStore();
  // Two hours stand in until the answer comes; update then replaces them with the real renewal.
  countDownTo(Managers::maintimes().time() + UntilTheAnswer);
}

int MysteryShopView::tokens() {
  return ItemModel::instance()->getItemCountByBaseId(REFRESH_TOKEN);
}

bool MysteryShopView::costsGold() {
  return tokens() <= 0 && ShopModel::instance()->freeRefresh <= 0;
}

void MysteryShopView::refresh() {
  const auto vip = VipUtil::row();
  // The limit on gold refreshes matters only when gold would be spent. Without a VIP row it is 0,
  // so such a refresh is refused from the start.
  if (costsGold() && ShopModel::instance()->moneyRefreshTimes >= (vip ? vip->freshTimes : 0)) {
    // The tip is the fallback for when no guide to the refresh token opens.
    if (!QuickGuideUtil::openLevelQuickGuideView(ItemType::ITEM, REFRESH_TOKEN))
      TipsView::showTips("金币刷新次数已用完");
    return;
  }
  listIn<MysterShopComp>(skin(), "list")->accessItem(0);
  const int price = constant(ConstantType::MYSTERYSHOP_REFRESH);
  if (!costsGold()) {
    requestSecretStore(SecretStoreRefresh::FREE_OR_TOKEN);
  } else if (ErrorCodeUtil::handlerResourceError(PlayerAttributeKeys::GOLDEN, price)) {
    requestSecretStore(SecretStoreRefresh::GOLD);
  }
}

void MysterShopComp::build() {
  skin().button("exchange", {this, &MysterShopComp::exchange});
}

void MysterShopComp::show(const int& id) {
  constexpr int ExchangesLeftText = 8500;
  const auto offer = LocalDataMgr::getCfg<SwopConfig>(id);
  // An id without config hides the whole row; since rows are reused, a valid id has to make it
  // visible again.
  skin().root()->setVisible(offer != nullptr);
  if (!offer) return;
  const RewardVO goods = RewardsUtil::firstOf(offer->goods),
                 cost = RewardsUtil::firstOf(offer->costGoods);
  // An offer of 5 swaps with 3 already made leaves 2; at 0 the button is disabled.
  const int left = offer->num - ShopModel::instance()->getMysteryShopByShopID(id);
  goodsIn(skin(), "cell", goods);
  skin().text("itemName")->setHtmlText(AllItemUtil::getItemName(goods.type, goods.id));
  skin().text("desc")->setHtmlText(AllItemUtil::getItemDesc(goods.type, goods.id, goods.num));
  skin().text("hasTxt")->setText("已有" +
                                 std::to_string(AllItemUtil::getItemCount(goods.type, goods.id)));
  skin().text("attributeName")->setText(AttributeUtil::getAttributeName(cost.id));
  priceIn(skin(), "cost", cost.id, cost.num);
  skin().text("exchangeTimes")->setHtmlText(textOf(ExchangesLeftText, left));
  skin().button("exchange")->setEnabled(left > 0);
}

void MysterShopComp::exchange() {
  const RewardVO cost = RewardsUtil::firstOf(LocalDataMgr::getCfg<SwopConfig>(row())->costGoods);
  const bool isShort = playerHas(cost.id) < cost.num;
  // A player short of the cost is led to the guide and nothing is sent. If no guide opens, the
  // request goes out all the same.
  if (isShort && QuickGuideUtil::openLevelQuickGuideView(ItemType::PROPERTY, cost.id)) return;
  requestSwop(row());
}

}  // namespace features::hall
