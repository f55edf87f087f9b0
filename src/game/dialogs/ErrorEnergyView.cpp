/*
 * Offers one restoring item, chosen by the attribute that ran short, with its price and the number
 * owned. The item id is fixed at construction, and the shop row, the count and both buttons work
 * from it. Buying and using only send requests; the new figures come back through updateData,
 * which redraws the part concerned.
 */
#include "game/dialogs/ErrorEnergyView.h"

#include "game/state/Texts.h"
#include "game/state/goods/items/AllItemUtil.h"
#include "game/state/goods/items/ItemModel.h"
#include "game/state/goods/items/ItemRequests.h"
#include "game/state/player/PlayerAttributeKeys.h"
#include "game/state/rules/ErrorCodeUtil.h"
#include "game/state/rules/QuickGuideUtil.h"
#include "game/state/shop/ShopRequests.h"
#include "game/state/shop/ShopUtil.h"
#include "game/widgets/goods/Cells.h"

namespace game {

namespace {

bool isSoldOut(const Ref<MallConfig>& row) {
  return ShopUtil::getRemaining(row) == 0;
}

}  // namespace

// Any attribute other than ENERGY is treated as stamina, here and in the texts below.
ErrorEnergyView::ErrorEnergyView(int attribute)
    : _itemId(attribute == PlayerAttributeKeys::ENERGY ? ErrorCodeUtil::ENERGY_ITEM_ID
                                                       : ErrorCodeUtil::NAILI_ITEM_ID) {
  centreModal(*_skin.root());
  _skin.closeButton("closeBtn");
  _skin.button("buyBtn", {this, &ErrorEnergyView::buy});
  _skin.button("useBtn", {this, &ErrorEnergyView::use});
  showOffer(attribute == PlayerAttributeKeys::ENERGY);
  showPrice();
  showCount();
}

// One stack can carry several topics, so both checks run and neither excludes the other.
void ErrorEnergyView::updateData(const Topics& typeStack) {
  if (typeStack.contains(UpdateType::UPDATE_ITEM_LIST)) showCount();
  if (typeStack.containsAny(
          {UpdateType::UPDATE_SHOP_ACCOUNT_ITEM, UpdateType::UPDATE_SHOP_DAILY_ITEM}))
    showPrice();
}

void ErrorEnergyView::showOffer(bool energy) {
  constexpr int LacksEnergy = 9501, GivesEnergy = 9502, LacksStamina = 9503, GivesStamina = 9504;
  _skin.text("descTxt")->setHtmlText(textOf(energy ? LacksEnergy : LacksStamina));
  _skin.text("vDescTxt")->setHtmlText(textOf(energy ? GivesEnergy : GivesStamina));
  cellIn(_skin, "item")->setImgSource(ItemType::ITEM, _itemId);
  _skin.image("gold")->setSource(
      AllItemUtil::getItemSmallImgSource(ItemType::PROPERTY, PlayerAttributeKeys::GOLDEN));
  // Without a row for the item the gain is left as the skin has it.
  if (const auto item = LocalDataMgr::getCfg<ItemConfig>(_itemId))
    _skin.text("valueTxt")->setText("+" + Value(item->actionValue).text());
}

void ErrorEnergyView::showPrice() {
  const Ref<MallConfig> row = shopRow();
  // With no shop row the price stays unset, and buy() does nothing either.
  if (!row) return;
  _skin.text("goldTxt")->setHtmlText(
      priceText(PlayerAttributeKeys::GOLDEN, ShopUtil::getItemsPriceByMallCfg(row, 1)));
  // This runs again on each shop update, so the button turns pale when the last one is bought.
  _skin.button("buyBtn")->setPale(isSoldOut(row));
}

void ErrorEnergyView::showCount() {
  const int owned = ItemModel::instance()->getItemCountByBaseId(_itemId);
  _skin.text("numTxt")->setText(std::to_string(owned));
}

void ErrorEnergyView::buy() {
  constexpr int LimitReached = 9500;
  const Ref<MallConfig> row = shopRow();
  if (!row) return;
  // Checked before the gold, so that a player at the limit is told of the limit and not of a lack
  // of gold.
  if (isSoldOut(row)) return TipsView::showTips(textOf(LimitReached));
  const int price = ShopUtil::getItemsPriceByMallCfg(row, 1);
  // A false result means that the purchase cannot go on: this window closes and no request is
  // sent. The price checked is also the one requested.
  if (!ErrorCodeUtil::handlerResourceError(PlayerAttributeKeys::GOLDEN, price)) return close();
  requestShopItems(row, 1, price);
}

void ErrorEnergyView::use() {
  // Uses one of the stack. Without a stack the player is shown where to get the item, and if no
  // such guide opens, is told its name as lacking.
  if (const Ref<UserItem> stack = ItemModel::instance()->getItemByBaseId(_itemId))
    return ItemRequests::useItem(*stack, 1);
  if (!QuickGuideUtil::openLevelQuickGuideView(ItemType::ITEM, _itemId))
    tellLacking(AllItemUtil::facts(ItemType::ITEM, _itemId).name);
}

}  // namespace game
