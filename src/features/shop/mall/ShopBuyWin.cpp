/*
 * Runs the window that buys one mall row. The chooser passes its count to `choose`, which lets the
 * `Purchase` clamp and price it; the amount and price sent later are the purchase's own.
 */
#include "features/shop/mall/ShopBuyWin.h"

#include "game/state/Texts.h"
#include "game/state/player/PlayerAttributeKeys.h"
#include "game/state/shop/ShopRequests.h"
#include "game/widgets/goods/Cells.h"

namespace features::shop {

ShopBuyWin::ShopBuyWin(int id) : BaseEquipAlertWin("Shop.BuyPanel") {
  _panel.closeButton("closeBtn");
  _panel.closeButton("cancelBtn");
  _panel.button("okBtn", {this, &ShopBuyWin::buy});
  showGoldIcon(_panel, "goldIcon");
  // An unknown id leaves `_purchase` empty: the range is then 0 to 0, the price 0, and the buy
  // button only closes.
  if (const auto row = LocalDataMgr::getCfg<MallConfig>(id)) {
    _purchase = make<Purchase>(row, BuyShopItems::MAX_COUNT);
    _panel.text("nameTF")->setHtmlText(ShopUtil::getItemNameByMallCfg(row));
    _panel.show("selectTF2", row->addPrice > 0);
    goodsIn(_panel, "itemImg", {ItemType::ITEM, row->baseId});
  }
  // The range goes in before the count, so that the 1 is set against the row's own limit.
  _chooser->setRange(0, _purchase ? _purchase->most() : 0);
  _chooser->setCount(1);
}

void ShopBuyWin::updateData(const Topics& typeStack) {
  if (!_purchase || !typeStack.contains(UpdateType::UPDATE_SHOP_DAILY_ITEM)) return;
  _purchase->renew();
  _chooser->setRange(0, _purchase->most());
  // The amount is read back after `renew`: 8 chosen with only 5 left now becomes 5.
  _chooser->setCount(_purchase->amount());
}

void ShopBuyWin::choose(int count) {
  if (_purchase) _purchase->choose(count);
  _panel.text("goldTF")->setHtmlText(
      priceText(PlayerAttributeKeys::GOLDEN, _purchase ? _purchase->price() : 0));
}

void ShopBuyWin::buy() {
  if (_purchase) requestShopItems(_purchase->row, _purchase->amount(), _purchase->price());
  close();
}

}  // namespace features::shop
