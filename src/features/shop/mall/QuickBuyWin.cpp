/*
 * Lets the player step the count of every mall row and sends them all as one order. The list rows
 * and `_order` share the same `Purchase` objects, so a step in a row is in the total as soon as
 * that is shown again.
 */
#include "features/shop/mall/QuickBuyWin.h"

#include "game/state/Texts.h"
#include "game/state/player/PlayerAttributeKeys.h"
#include "game/state/shop/ShopRequests.h"
#include "game/widgets/goods/Cells.h"
#include "game/widgets/lists/Lists.h"

namespace features::shop {

namespace {

class QuickBuyRender : public ListRow<Ref<Purchase>> {
 public:
  QuickBuyRender() : ListRow("Shop.QuickComp") {}

 private:
  void build() override {
    skin().button("minusBtn", {this, &QuickBuyRender::step, -1});
    skin().button("addBtn", {this, &QuickBuyRender::step, 1});
    showGoldIcon(skin(), "goldIcon");
  }

  void show(const Ref<Purchase>& purchase) override {
    goodsIn(skin(), "itemImg", {ItemType::ITEM, purchase->row->baseId});
    skin().text("nameTF")->setHtmlText(ShopUtil::getItemNameByMallCfg(purchase->row));
    skin().text("goldTF")->setText(std::to_string(purchase->price()));
    skin().text("countTF")->setText(std::to_string(purchase->amount()));
  }

  // `choose` clamps, so minus at 0 and plus at the limit change nothing. It has to come first, as
  // both the row and the window's total read the amount and price it leaves.
  void step(int by) {
    row()->choose(row()->amount() + by);
    show(row());
    owner<QuickBuyWin>()->showTotal();
  }
};

}  // namespace

QuickBuyWin::QuickBuyWin() : BaseEquipAlertWin("Shop.QuickBuyPanel") {
  _panel.closeButton("closeBtn");
  _panel.closeButton("returnBtn");
  _panel.button("buyBtn", {this, &QuickBuyWin::buy});
  showGoldIcon(_panel, "goldIcon");
  showOrder();
}

void QuickBuyWin::updateData(const Topics& typeStack) {
  if (!typeStack.contains(UpdateType::UPDATE_SHOP_DAILY_ITEM)) return;
  // Limits and prices may have moved, so the order is renewed before it is drawn; amounts stay
  // where the new limits allow.
  _order.renew();
  showOrder();
}

void QuickBuyWin::showOrder() {
  listIn<QuickBuyRender>(_panel, "list", 0)->updateData(listOf(_order.purchases()));
  showTotal();
}

void QuickBuyWin::showTotal() {
  _panel.text("goldTF")->setHtmlText(priceText(PlayerAttributeKeys::GOLDEN, _order.price()));
}

void QuickBuyWin::buy() {
  // The price sent is the sum shown in the window. It closes at once, without waiting for the
  // answer.
  requestQuickBuy(_order.mallVoList(), _order.price());
  close();
}

}  // namespace features::shop
