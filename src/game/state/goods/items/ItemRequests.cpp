/*
 * Sends the commands about the bag and the reward centre, and attaches to most of them a record
 * that `ItemController` reads back when the answer comes.
 */
#include "game/state/goods/items/ItemRequests.h"

#include "game/state/Answer.h"
#include "game/state/goods/items/ItemModel.h"
#include "net/commands/BagCmd.h"

namespace game {

void ItemRequests::listGoods(int bagKind) {
  requestWith(bagKind, BagCmd::LIST_GOODS, bagKind);
}

void ItemRequests::useItem(const UserItem& stack, int count) {
  requestWith(Use{stack.baseID, count}, BagCmd::USE_ITEM, stack.itemID, count);
}

void ItemRequests::useCoupon(const UserItem& coupon, double price) {
  requestWith(Use{coupon.baseID, 1, price}, BagCmd::USE_ITEM, coupon.itemID, 1);
}

// Sent without a `Use`, so the answer neither tells of a gained attribute nor counts a purchase.
void ItemRequests::sellCoupon(const UserItem& coupon) {
  request(BagCmd::USE_ITEM, coupon.itemID, 1);
}

void ItemRequests::sellItems(const Ids& itemIds, Callback<> refused) {
  requestWith(Sell{std::move(refused)}, BagCmd::SELL_ITEMS, listOf(itemIds));
}

void ItemRequests::claimRewards(const std::vector<int>& entryIds) {
  // All ids are entered before the first request goes out, so that no early answer finds the set
  // empty and presents its goods alone.
  ItemModel::instance()->openClaims = {entryIds.begin(), entryIds.end()};
  for (int id : entryIds) requestWith(Claim{id}, BagCmd::RECEIVE_REWARD_CENTER, id);
}

}  // namespace game
