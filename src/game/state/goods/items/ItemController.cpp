/*
 * Turns the server's answers about the bag and the reward centre into changes of `ItemModel`, tips
 * and shown rewards. `regist` ties each command to a handler, which reads the answer's fields and,
 * through `sent`, whatever `ItemRequests` attached to the request. Claims share `openClaims` and
 * `giftCenterRewards` of the model: an answer to a claim takes its entry out of the first and adds
 * its goods to the second, and the answer that empties the set has them all presented at once.
 */
#include "game/state/goods/items/ItemController.h"

#include "game/state/Pages.h"
#include "game/state/device/AnalyticsMgr.h"
#include "game/state/goods/items/AllItemUtil.h"
#include "game/state/goods/items/ItemModel.h"
#include "game/state/goods/items/ItemRequests.h"
#include "game/state/goods/rewards/GetItemMgr.h"
#include "game/state/goods/rewards/GetItemPageUtil.h"
#include "game/state/goods/rewards/RewardsUtil.h"
#include "game/state/player/UserModel.h"
#include "game/state/shop/ShopModel.h"
#include "net/commands/BagCmd.h"

namespace game {

namespace {

// Only items whose main type is `USE` are told of; their `matchesId` is the attribute's key. The
// product is widened to 64 bits before it is taken: 50000 a piece for 100000 pieces is 5000000000,
// which an `int` cannot hold.
void tellAttributeGained(const ItemRequests::Use& use) {
  constexpr int Gained = 9008;
  const Ref<ItemConfig> item = LocalDataMgr::getCfg<ItemConfig>(use.baseId);
  if (!item || item->mainType != ItemBigType::USE) return;
  const std::int64_t amount = std::int64_t(item->actionValue) * use.count;
  TipsView::showTips(
      textOf(Gained, std::to_string(amount) + AttributeUtil::getAttributeName(item->matchesId)));
}

// The row is sought by its `baseId` column, and an item without such a row is no coupon and counts
// for nothing. A coupon that is sold off leaves no `Use` with its request, so it never gets here.
void countCouponPurchase(const ItemRequests::Use& use) {
  const Ref<CouponsConfig> coupon = LocalDataMgr::getCfg<CouponsConfig>(use.baseId, "baseId");
  if (!coupon) return;
  AnalyticsMgr::instance().OnPurchase("使用优惠券", 1, use.couponPrice);
  ShopModel::instance()->countPurchases({mallItem(coupon->mallId, 1)});
}

void forgetWaitingRewards() {
  const Ref<ItemModel> bag = ItemModel::instance();
  // `getRewardHashArray` returns a vector of its own, so entries can leave the map while the loop
  // runs.
  for (const Ref<RewardEntity>& entry : bag->getRewardHashArray()) bag->removeRewardByID(entry->id);
  bag->updateListRewardCenter();
}

}  // namespace

void ItemController::regist() {
  registHandle(BagCmd::LIST_GOODS, &ItemController::LIST_GOODS);
  registHandle(BagCmd::USE_ITEM, &ItemController::USE_ITEM);
  registHandle(BagCmd::SELL_ITEMS, &ItemController::SELL_ITEMS);
  registHandle(BagCmd::LIST_REWARD_CENTER, &ItemController::LIST_REWARD_CENTER);
  registHandle(BagCmd::RECEIVE_REWARD_CENTER, &ItemController::RECEIVE_REWARD_CENTER);
}

void ItemController::LIST_GOODS(const Answer& answer) {
  const Ref<ItemModel> bag = ItemModel::instance();
  // An answer that carries no kind is taken for the ordinary bag.
  const int kind = answer.sent<int>().value_or(BagType::DEFAULT);
  if (kind == BagType::DEFAULT) {
    const ItemModel::Items listed = answer.records<UserItem>(0);
    // A list that was asked for also removes stacks that it lacks; one that came by itself only
    // adds stacks and changes counts.
    answer.wasAskedFor() ? bag->setUserItem(listed) : bag->updateUserItem(listed);
  } else if (kind == BagType::COUPONS) {
    // Set before the coupons are stored, so that whoever follows their event already finds
    // `getCouponCmd` true.
    bag->setCouponCmd();
    bag->updateCoupon(answer.records<UserItem>(0));
  }
  answer.markAnswered();
}

void ItemController::USE_ITEM(const Answer& answer) {
  if (!answer.succeeded()) return;
  const Ref<ItemModel> bag = ItemModel::instance();
  const GoodsChanges consumed = answer.records<GoodsChangeVO>(1);
  const Ref<RewardsVO> gained = answer.record<RewardsVO>(2);

  // The empty optional drops the gains of the previous use without an event. Otherwise a page that
  // follows `UPDATE_USE_ITEM` below could take them for the gains of this one.
  bag->setUseGetItemList({});
  bag->updateGoodsChange(consumed);
  GetItemPageUtil::gotRewardHandler(gained);
  if (auto use = answer.sent<ItemRequests::Use>()) {
    tellAttributeGained(*use);
    countCouponPurchase(*use);
  }
  // If no stack was taken from, the optional stays empty, and `setUseItem` clears the old changes
  // without raising its event.
  bag->setUseItem(consumed.empty() ? std::nullopt : std::optional(consumed));
  if (!gained) return;
  // The models take the goods before the list is announced, so that a page that follows
  // `UPDATE_GET_ITEM` finds them there.
  RewardsUtil::updateRewardsVoToModels(gained);
  bag->setUseGetItemList(gained->items);
}

void ItemController::SELL_ITEMS(const Answer& answer) {
  constexpr int SoldFor = 38, Silver = PlayerAttributeKeys::SILVER;
  const auto sell = answer.sent<ItemRequests::Sell>();
  if (sell && !answer.succeededQuietly()) sell->refused();
  if (!answer.succeeded()) return;
  // The answer brings the new total, not the gain, so this must come before `storeTotal`. With
  // 1200 held and a total of 1500 the tip says 300; after storing, the difference would be 0.
  const double earned = answer.integer(1) - playerHas(Silver);
  if (sell) {
    TipsView::showTips(
        textOf(SoldFor, Value(earned).text() + AttributeUtil::getAttributeName(Silver)));
  }
  storeTotal(Silver, answer.integer(1));
  ItemModel::instance()->updateGoodsChange(answer.records<GoodsChangeVO>(2));
}

void ItemController::LIST_REWARD_CENTER(const Answer& answer) {
  if (!answer.succeeded()) return;
  // Stands before the check for an empty list, so that an empty answer to a request still clears
  // the centre. Entries that come unasked join those that wait.
  if (answer.wasAskedFor()) forgetWaitingRewards();
  const std::vector<Ref<RewardEntity>> entries = answer.records<RewardEntity>(1);
  if (entries.empty()) return;
  const Ref<ItemModel> bag = ItemModel::instance();
  for (const Ref<RewardEntity>& entry : entries) {
    if (!entry->reward.empty()) bag->updateRewardHash(entry->id, entry);
  }
  if (!bag->getRewardHashArray().empty()) bag->updateListRewardCenter();
}

void ItemController::RECEIVE_REWARD_CENTER(const Answer& answer) {
  const Ref<ItemModel> bag = ItemModel::instance();
  const auto claim = answer.sent<ItemRequests::Claim>();
  if (!claim) return;  // the first answer has brought the goods
  bag->openClaims.erase(claim->entryId);
  if (answer.succeededQuietly())
    bag->giftCenterRewards.add(GetItemMgr::receive(answer.record<RewardsVO>(1)));
  // With claims 3, 5 and 8 open, the answers to 3 and 5 only add their goods. The answer to 8
  // empties the set and shows everything, and the exchange leaves an empty batch for the next
  // round.
  if (bag->openClaims.empty())  // also when the last claim is refused
    GetItemMgr::instance().present(std::exchange(bag->giftCenterRewards, {}));
  // Failure ends the handler only here, because a refused claim must still leave the set. Its
  // entry stays in the centre.
  if (!answer.succeeded()) return;

  bag->removeRewardByID(claim->entryId);
  if (bag->getRewardHashArray().empty()) pages::rewardCentre.close();
  bag->updateReceiveRewardCenter();
}

}  // namespace game
