/*
 * Shows a coupon row in one of two states: usable, with a countdown if it has an end, or expired,
 * with a sell button instead. `show` picks the state, and the countdown later switches it through
 * `showExpired`. Prices come from the coupon's terms, which lead to a row of the shop.
 */
#include "features/bag/CouponRender.h"

#include "features/bag/ItemBagComp.h"
#include "game/state/Pages.h"
#include "game/state/Texts.h"
#include "game/state/goods/items/ItemRequests.h"
#include "game/state/goods/items/ItemUtil.h"
#include "game/state/player/PlayerAttributeKeys.h"
#include "game/state/shop/ShopUtil.h"
#include "game/widgets/goods/Cells.h"
#include "ui/pictures/ImageResPathUtil.h"
#include "ui/utilities/OverTimeUtil.h"

namespace features::bag {

namespace {

Ref<CouponsConfig> termsOf(const UserItem& coupon) {
  // Looked up by the "baseId" column, not by the terms' own key.
  return LocalDataMgr::getCfg<CouponsConfig>(coupon.baseID, "baseId");
}

std::string inRed(const std::string& text) {
  return colored(text, ColorType::RED);
}

}  // namespace

void CouponRender::build() {
  skin().labels();
  skin().button("userItem", {this, &CouponRender::use});
  skin().button("sellBtn", [this] { ItemRequests::sellCoupon(*row()); });
  cellIn(skin(), "icon");
  for (const char* coin : {"gold1", "gold2"}) {
    skin().image(coin)->setSource(
        ImageResPathUtil::getAttributeImageByBaseID(PlayerAttributeKeys::GOLDEN));
  }
  skin().onTap("icon", [this] { pages::itemInfo.open(row()->itemID, row()->baseID); });
}

void CouponRender::show(const Ref<UserItem>& stack) {
  // Stopped first, or the countdown of the coupon shown before would go on writing into this row.
  _countdown.stop();
  cellIn(skin(), "icon")->setImgSource(ItemType::ITEM, stack->baseID);
  skin().text("nameTF")->setHtmlText(coloredName(LocalDataMgr::getCfg<ItemConfig>(stack->baseID)));
  showPrices();
  // A coupon without terms has nothing to buy, so it is treated like an expired one.
  if (!termsOf(*stack) || BagRules::isExpired(*stack)) return showExpired();
  showUsable(true);
  skin().text("timeTF")->setHtmlText("");
  // Without an end no countdown starts, and the coupon stays usable with an empty time field.
  if (stack->expirateTime > 0) {
    _countdown.start(stack->expirateTime, {this, &CouponRender::showTimeLeft},
                     {this, &CouponRender::showExpired});
  }
}

int CouponRender::showPrices() {
  const Ref<CouponsConfig> terms = termsOf(*row());
  // Terms lead to the shop's row by `mallId`; if either is missing, both price fields are blank
  // and the result is 0.
  const auto offer = terms ? LocalDataMgr::getCfg<MallConfig>(terms->mallId) : nullptr;
  const int full = offer ? ShopUtil::getItemsPriceByMallCfg(offer, 1) : 0;
  // Rounded to whole gold before it is shown and returned, so both are the same number.
  const int lowered =
      offer ? toInt32(std::round(ItemUtil::getCouponPrice(terms->percent, full))) : 0;
  skin().text("costTF")->setText(offer ? std::to_string(full) : "");
  skin().text("sellTF")->setHtmlText(offer ? priceText(PlayerAttributeKeys::GOLDEN, lowered) : "");
  return lowered;
}

void CouponRender::showUsable(bool usable) {
  skin().show("userItem", usable);
  // The opposite of the line above, so just one of the two buttons is visible.
  skin().show("sellBtn", !usable);
}

void CouponRender::showTimeLeft(double left) {
  constexpr int Remaining = 9019;
  constexpr double Day = 24 * 60 * 60 * 1000;
  const std::string time = OverTimeUtil::handlerRemainTime2(row()->expirateTime);
  // `left` is in milliseconds and only picks the form: 3,600,000, an hour, gives the bare time in
  // red, while two days give the full sentence. The time itself is worked out from the coupon's
  // end.
  skin().text("timeTF")->setHtmlText(left < Day ? inRed(time) : textOf(Remaining, time));
}

void CouponRender::showExpired() {
  constexpr int SellsFor = 9017;
  const auto item = LocalDataMgr::getCfg<ItemConfig>(row()->baseID);
  // The time field now tells the selling price, or nothing without an item config.
  skin().text("timeTF")->setHtmlText(item ? inRed(textOf(SellsFor, item->sellPrice)) : "");
  showUsable(false);
}

void CouponRender::use() {
  // The prices are worked out again on the tap, so the request carries the very price the row now
  // shows.
  ItemRequests::useCoupon(*row(), showPrices());
}

}  // namespace features::bag
