/*
 * Sends the shop's requests, each with a record of what was asked, which stays on the client for
 * the handler of the answer. Prices are only in that record, not among the values sent.
 */
#include "game/state/shop/ShopRequests.h"

#include "game/state/Answer.h"
#include "net/commands/ShopCmd.h"
#include "net/commands/VipCmd.h"

namespace game {
namespace {

bool canOrder(int count) {
  return count > 0 && count <= BuyShopItems::MAX_COUNT;
}

}  // namespace

void requestShopItems(const Ref<MallConfig>& row, int count, int price) {
  if (!canOrder(count)) return;
  requestWith(BuyShopItems{row, count, price}, ShopCmd::BUY_SHOP_ITEMS, row->id, count);
}

void requestQuickBuy(const MallItems& items, int price) {
  MallItems order;  // copies, as the window goes on changing its own
  for (const auto& item : items) {
    // An amount of 0 or above 32767 drops that row alone; the others are still ordered.
    if (canOrder(item->amount)) order.push_back(mallItem(item->mallId, item->amount));
  }
  if (!order.empty()) requestWith(QuickBuy{order, price}, ShopCmd::QUICK_BUY, listOf(order));
}

void requestSecretStore(SecretStoreRefresh refresh) {
  // The server gets just true or false; whether gold was meant is known only from the record.
  requestWith(LoadSecretStore{refresh}, ShopCmd::GET_SECRETSTORE_INFO,
              refresh != SecretStoreRefresh::NONE);
}

void requestSwop(int offerId) {
  requestWith(SwopItems{offerId}, ShopCmd::SWOP_ITEMS, offerId);
}

void requestVipGift(int giftId) {
  requestWith(BuyVipGift{giftId}, VipCmd::BUY_VIP_GIFTBAG, giftId);
}

}  // namespace game
