/*
 * Takes the answers to the shop commands, brings gold, bag and ShopModel up to date, and shows
 * what was received. Both kinds of purchase read their answer through Delivery, which can work out
 * the gains and store the totals. What the answer leaves out, such as the items bought or the
 * price, comes from the request it belongs to. For the secret store, the model gets its new values
 * first and its update call last.
 */
#include "features/shop/ShopController.h"

#include "features/shop/ShownItem.h"
#include "game/state/Pages.h"
#include "game/state/device/AnalyticsMgr.h"
#include "game/state/goods/items/ItemModel.h"
#include "game/state/goods/rewards/GetItemPageUtil.h"
#include "game/state/player/UserModel.h"
#include "game/state/shop/ShopRequests.h"
#include "net/commands/ShopCmd.h"

namespace features::shop {
namespace {

/// What both kinds of purchase are answered with: the new totals.
struct Delivery {
  explicit Delivery(const Answer& answer)
      : gold(answer.integer(1)),
        changed(answer.records<GoodsChangeVO>(2)),
        added(answer.records<UserItem>(3)) {}

  /// Against the bag as it is, so before `apply`. The second answer brings nothing new.
  GoodsList gains() const {
    GoodsList gains;
    // The two kinds of stack name their item by different fields: id in a change, itemID in a new
    // stack.
    for (const auto& stack : changed) addGain(gains, *stack, stack->id);
    for (const auto& stack : added) addGain(gains, *stack, stack->itemID);
    return gains;
  }
  void apply() const {
    storeTotal(PlayerAttributeKeys::GOLDEN, gold);
    ItemModel::instance()->updateGoodsChange(changed);
    ItemModel::instance()->updateUserItem(added);
  }

 private:
  template <class Stack>
  static void addGain(GoodsList& gains, const Stack& stack, double id) {
    // Works on a copy, because apply still needs the total. A total of 12 with 5 in the bag gives
    // a gain of 7; stacks that shrank or stayed equal are left out.
    auto gain = make<Stack>(stack);
    gain->num -= ItemModel::instance()->getItemCountById(id);
    if (gain->num > 0) gains.push_back(gain);
  }

  int gold;
  std::vector<Ref<GoodsChangeVO>> changed;
  std::vector<Ref<UserItem>> added;
};

// Turns mall entries into goods to show; an entry without a MallConfig row is skipped.
GoodsList goodsOf(const MallItems& bought) {
  GoodsList goods;
  for (const auto& item : bought) {
    auto row = LocalDataMgr::getCfg<MallConfig>(item->mallId);
    if (row) goods.push_back(shownItem(row->baseId, item->amount));
  }
  return goods;
}

MallItems mallItemsOf(const Answer& answer, std::size_t index) {
  MallItems items;
  for (auto [mallId, amount] : answer.pairs(index)) items.push_back(mallItem(mallId, amount));
  return items;
}

/// The answer tells no gold.
void payForRefresh() {
  const int price = constant(ConstantType::MYSTERYSHOP_REFRESH);
  const double gold = playerHas(PlayerAttributeKeys::GOLDEN);
  // The new total is worked out here: 500 gold at a price of 50 is stored as 450. It must run once
  // for each paid refresh, as every call takes the price again.
  storeTotal(PlayerAttributeKeys::GOLDEN, gold - price);
  AnalyticsMgr::instance().OnUse("刷新神秘商店", price);
}

}  // namespace

void ShopController::regist() {
  registHandle(ShopCmd::BUY_SHOP_ITEMS, &ShopController::BUY_SHOP_ITEMS);
  registHandle(ShopCmd::QUICK_BUY, &ShopController::QUICK_BUY);
  registHandle(ShopCmd::PERSON_BUY_INFO, &ShopController::PERSON_BUY_INFO);
  registHandle(ShopCmd::GET_SECRETSTORE_INFO, &ShopController::GET_SECRETSTORE_INFO);
  registHandle(ShopCmd::SWOP_ITEMS, &ShopController::SWOP_ITEMS);
}

void ShopController::BUY_SHOP_ITEMS(const Answer& answer) {
  if (!answer.succeeded()) return;
  const Delivery delivery(answer);
  // The gains compare the answer with the bag, so they must be taken before apply; afterwards the
  // difference would be zero and no window would open.
  if (GoodsList gains = delivery.gains(); !gains.empty()) pages::goodsReceived.open(gains, {});
  delivery.apply();
  // The totals above are stored even without the request; only the purchase count and the
  // analytics need it.
  if (auto sent = answer.sent<BuyShopItems>()) {
    ShopModel::instance()->countPurchases({mallItem(sent->row->id, sent->count)});
    AnalyticsMgr::instance().OnUse("商城购买道具或礼包", sent->price);
  }
}

void ShopController::QUICK_BUY(const Answer& answer) {
  if (!answer.succeeded()) return;
  // Stored straight away, without gains: the window below shows what the request asked for, not a
  // difference in the bag.
  Delivery(answer).apply();
  auto sent = answer.sent<QuickBuy>();
  if (!sent) return;
  ShopModel::instance()->updateQuickBuyItem(sent->items);
  ShopModel::instance()->countPurchases(sent->items);
  if (GoodsList goods = goodsOf(sent->items); !goods.empty()) pages::goodsReceived.open(goods, {});
  AnalyticsMgr::instance().OnUse("商城快速购买", sent->price);
}

void ShopController::PERSON_BUY_INFO(const Answer& answer) {
  if (!answer.succeeded()) return;
  const Ref<ShopModel> model = ShopModel::instance();
  // Fields 1 and 2 both go into the same list of purchases, while field 4 goes to the quick
  // purchases.
  model->updateItem(mallItemsOf(answer, 1));
  model->updateItem(mallItemsOf(answer, 2));
  model->updateQuickBuyItem(mallItemsOf(answer, 4));
  answer.markAnswered();
}

void ShopController::GET_SECRETSTORE_INFO(const Answer& answer) {
  if (!answer.succeeded()) return;
  const Ref<ShopModel> model = ShopModel::instance();
  model->mysteryShopArr = answer.values<int>(1);
  const auto exchanges = answer.pairs(2);
  // An answer without exchanges sets each offer to 0 times. If there are pairs, only the offers
  // they name are written.
  if (exchanges.empty()) {
    for (int offerId : model->mysteryShopArr) model->updateMysteryShop(offerId, 0);
  }
  for (auto [offerId, times] : exchanges) model->updateMysteryShop(offerId, times);

  ItemModel::instance()->updateGoodsChange(answer.records<GoodsChangeVO>(3));
  auto sent = answer.sent<LoadSecretStore>();
  // Only a refresh paid with gold costs anything here; simply loading the store or refreshing it
  // another way leaves the gold alone.
  if (sent && sent->refresh == SecretStoreRefresh::GOLD) payForRefresh();

  model->moneyRefreshTimes = answer.integer(4);
  model->freeRefresh = answer.integer(5);
  model->refreshTime = answer.number(6);
  // Comes last, after the offers, the refresh counts and the time are stored, so that a view drawn
  // from it sees one consistent state.
  model->updateGetSecretStoreInfo();
}

void ShopController::SWOP_ITEMS(const Answer& answer) {
  if (!answer.succeeded()) return;
  GetItemPageUtil::saveRewardsAndShow(answer.record<RewardsVO>(1));
  const Ref<ShopModel> model = ShopModel::instance();
  // The answer does not name the offer, so its id comes from the request; the offer is then
  // recorded with 1 exchange.
  if (auto sent = answer.sent<SwopItems>()) model->updateMysteryShop(sent->offerId, 1);
  model->updateSwopItems();
}

}  // namespace features::shop
