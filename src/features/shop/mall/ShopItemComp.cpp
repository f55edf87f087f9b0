/*
 * Fills a mall row and opens the buying window for it. Remaining count and price are worked out
 * from the model each time the row is shown, so redrawing a row after a purchase is enough to
 * bring both up to date.
 */
#include "features/shop/mall/ShopItemComp.h"

#include "game/state/Pages.h"
#include "game/state/Texts.h"
#include "game/state/player/PlayerAttributeKeys.h"
#include "game/state/shop/ShopUtil.h"
#include "game/widgets/goods/Cells.h"

namespace features::shop {

void ShopItemComp::build() {
  skin().button("buyBtn", {this, &ShopItemComp::buy});
  showGoldIcon(skin(), "goldIcon");
  showGoldIcon(skin(), "newPriceMC.goldIcon");
}

void ShopItemComp::show(const Ref<MallConfig>& goods) {
  skin().text("nameTF")->setHtmlText(ShopUtil::getItemNameByMallCfg(goods));
  skin().text("descTF")->setHtmlText(goods->desc);
  goodsIn(skin(), "itemImg", {ItemType::ITEM, goods->baseId});
  showLimit();
  showPrices();
}

void ShopItemComp::showLimit() {
  constexpr int LeftText = 8000;
  const std::optional<int> left = ShopUtil::getRemaining(row());
  const std::string words = left ? textOf(LeftText, *left) : "";
  // Three cases: no value means no limit and an empty text, 0 is written in red, and more is
  // written plainly. An unlimited row never equals 0, so its button is not paled.
  skin().text("limitTF")->setHtmlText(left == 0 ? colored(words, ColorType::RED) : words);
  skin().button("buyBtn")->setPale(left == 0);
}

void ShopItemComp::showPrices() {
  constexpr int SalePriceText = 8001, ListPriceText = 8002, PriceText = 8003;
  // A list price of 100 against 80 is a sale; equal prices are not. The sale parts are switched
  // both ways because a row may be reused for other goods.
  const bool onSale = row()->originalPrice > row()->price;
  for (const char* part : {"saleMC", "newPriceMC", "newDescTF", "newPriceTF"})
    skin().show(part, onSale);
  if (!onSale)
    return showPrice("priceDescTF", PriceText, "priceTF", row()->price, ColorType::WHITE);
  showPrice("priceDescTF", ListPriceText, "priceTF", row()->originalPrice, ColorType::GRAY);
  showPrice("newDescTF", SalePriceText, "newPriceTF", row()->price, ColorType::WHITE);
}

void ShopItemComp::showPrice(Skin::Path label, int textId, Skin::Path amount, int itemPrice,
                             int color) {
  // `itemPrice` is the base price; the count already bought decides what the next piece costs.
  // List price and sale price go through the same sum and so stay comparable.
  const int bought = ShopModel::instance()->getItemCountByMallId(row()->id);
  const int price = ShopUtil::getItemPrice(row()->id, itemPrice, bought);

  skin().text(label)->setHtmlText(colored(textOf(textId), color));
  // Gray also marks the price that is not paid, which is written as a bare number.
  const bool isPaid = color != ColorType::GRAY;
  skin().text(amount)->setHtmlText(colored(
      isPaid ? priceText(PlayerAttributeKeys::GOLDEN, price) : std::to_string(price), color));
}

void ShopItemComp::buy() {
  constexpr int UsedUpText = 15000;
  // The paled button still takes taps, so a used-up row answers with a tip instead of the window.
  if (ShopUtil::getRemaining(row()) == 0) return TipsView::showTips(textOf(UsedUpText));
  pages::shopBuy.open(row()->id);
}

}  // namespace features::shop
