/*
 * Answers the commands on a player's items and on the rewards waiting to be claimed. Using an item
 * is first turned into a Use, a price and a gift, by a rule for its main type; useItem() then
 * pays, counts the purchase and gives. Veterans are set up with some of every item, coupons with
 * various end times and three waiting rewards. The "give" hook hands out goods at any time and
 * pushes the new lists to the client.
 */
#include "game/state/goods/GoodsConfigs.h"
#include "game/state/goods/GoodsTypes.h"
#include "game/state/goods/items/ItemUtil.h"
#include "game/state/shop/ShopConfigs.h"
#include "game/state/shop/ShopUtil.h"
#include "net/commands/BagCmd.h"
#include "net/commands/EquipCmd.h"
#include "net/commands/HeroCmd.h"
#include "net/commands/MuhonCmd.h"
#include "net/commands/TreasureCmd.h"
#include "net/commands/UserCmd.h"
#include "server/answers/Answers.h"
#include "server/answers/Shop.h"

namespace server {
namespace bag {

// Looks up by the id of the stack, not by the baseID that names the kind of item, and refuses an
// id the player doesn't have.
Ref<UserItem> stackOf(const Player& player, const Value& id) {
  auto found = std::ranges::find(player.userItemList, id.number(), &UserItem::itemID);
  require(found != player.userItemList.end());
  return *found;
}

// A stack whose kind has no row counts as no coupon.
bool isCoupon(const Ref<UserItem>& stack) {
  const Ref<ItemConfig> row = LocalDataMgr::getCfg<ItemConfig>(stack->baseID);
  return row && row->mainType == ItemBigType::COUPON;
}

/// What using an item takes besides itself, and what it gives.
struct Use {
  Bundle price, gift;
  // Points into the player's shop counts when a coupon buys an offer, and stays null for
  // everything else.
  int* purchases = nullptr;  ///< what counts it, once it is paid
};

// A coupon past its end is worth only its selling price in silver; an end time of 0 means it has
// none. Otherwise it buys the offer of its mall row: the shop price for the number already bought
// is reduced by the coupon's percent and rounded to whole gold.
Use useOfCoupon(Player& player, const UserItem& stack, const ItemConfig& row) {
  if (stack.expirateTime > 0 && stack.expirateTime < player.clock.now())
    return {{}, {money(Keys::SILVER, row.sellPrice)}};
  const Ref<CouponsConfig> coupon = rowOf<CouponsConfig>(row.id, "baseId");
  const Ref<MallConfig> offer = rowOf<MallConfig>(coupon->mallId);
  int& bought = shop::timesBought(player, *offer);
  const int full = ShopUtil::getItemPrice(offer->id, offer->price, bought);
  const int price = toInt32(std::round(ItemUtil::getCouponPrice(coupon->percent, full)));
  return {{money(Keys::GOLDEN, price)}, {item(offer->baseId)}, &bought};
}

Use useOfBox(const ItemConfig& row, int count) {
  constexpr int OpensWithoutKey = 310;
  Use use{{}, bundleOf(rowOf<DropConfig>(row.actionValue)->rewards, count)};
  // Each box takes one matching item, so 3 boxes take 3. A box that matches nothing, or whose
  // child type is 310, takes only itself.
  if (row.matchesId != 0 && row.childType != OpensWithoutKey)
    use.price = {item(row.matchesId, count)};
  return use;
}

Ref<List> useItem(Request& request) {
  const Ref<UserItem> stack = stackOf(request.player, request[0]);
  const Ref<ItemConfig> row = rowOf<ItemConfig>(stack->baseID);
  const int count = request.integer(1);
  // Keeps out zero and negative counts, which would otherwise turn the payment around, and more
  // than the stack holds.
  require(count > 0 && count <= stack->num);
  Use use;
  switch (row->mainType) {
    case ItemBigType::BOX:
      use = useOfBox(*row, count);
      break;
    case ItemBigType::USE:
      use.gift = {money(row->matchesId, row->actionValue * count)};
      break;
    case ItemBigType::COUPON:
      use = useOfCoupon(request.player, *stack, *row);
      break;
    default:
      throw Refusal();
  }
  // The item itself joins the price, so that it and any key or gold are paid in a single call.
  use.price.push_back(item(row->id, count));
  const Ref<ChangeVO> paid = request.player.pay(use.price);
  // Stands after the payment, so that a refusal there leaves the count, and with it the next
  // price, unchanged.
  if (use.purchases) ++*use.purchases;
  const Ref<RewardsVO> gained = request.player.give(use.gift);
  // The answer has one field for changed attributes, so the totals after paying, such as the gold
  // spent with a coupon, are added to those after the gift.
  gained->attrs.insert(gained->attrs.end(), paid->attrVOList.begin(), paid->attrVOList.end());
  return list(0, listOf(paid->userItemList), gained);
}

Ref<List> listGoods(Request& request) {
  std::vector<Ref<UserItem>> stacks = request.player.userItemList;
  // Filters a copy of the list; the player's own stacks stay as they are.
  if (request.integer(0) == BagType::COUPONS) std::erase_if(stacks, std::not_fn(isCoupon));
  return list(listOf(stacks));
}

// Sells whole stacks: 4 items with a selling price of 50 bring 200 silver. Everything is looked up
// before anything is paid, so one unknown id refuses the sale with nothing changed.
Ref<List> sellItems(Request& request) {
  Bundle sold, silver;
  for (const Value& id : request.values(0)) {
    const Ref<UserItem> stack = stackOf(request.player, id);
    sold.push_back(item(stack->baseID, stack->num));
    silver.push_back(money(Keys::SILVER, stack->num * rowOf<ItemConfig>(stack->baseID)->sellPrice));
  }
  const Ref<ChangeVO> paid = request.player.pay(sold);
  request.player.give(silver);
  return list(0, request.player.value(Keys::SILVER), listOf(paid->userItemList));
}

Ref<List> claimReward(Request& request) {
  std::vector<Ref<RewardEntity>>& waiting = request.player.rewardCenterInfo;
  auto found = std::ranges::find(waiting, request.integer(0), &RewardEntity::id);
  require(found != waiting.end());
  // The gift has to be read before the erase, which leaves the iterator invalid.
  const Bundle gift = bundleOf((*found)->reward);
  waiting.erase(found);
  return list(0, request.player.give(gift));
}

void addReward(Player& player, int source, const char* goods, const char* info) {
  RewardEntity& entry = *player.rewardCenterInfo.emplace_back(make<RewardEntity>());
  // The id is the length of the list with the new entry, so the first three get 1, 2 and 3. Add
  // rewards before any is claimed, or an id could occur twice. The send time lies as many days
  // back as the id.
  entry.id = static_cast<int>(player.rewardCenterInfo.size());
  entry.type = source;
  entry.reward = goods;
  entry.info = info;
  entry.sendTime = player.clock.now() - entry.id * Day;
}

/// Coupons without an end, that end soon or later, and that have ended.
void dateCoupons(Player& player) {
  const double now = player.clock.now();
  const std::array ends{0.0, now + 3 * Day, now - Day, now + 2 * Hour};
  std::size_t next = 0;
  for (const Ref<UserItem>& stack : player.userItemList) {
    // Only coupons move on to the next end time, and the fifth gets the first one again.
    if (isCoupon(stack)) stack->expirateTime = ends[next++ % ends.size()];
  }
}

void setUp(Player& player) {
  if (!player.isVeteran) return;
  for (const Ref<ItemConfig>& row : allRows<ItemConfig>()) {
    const bool isMaterial = row->mainType == ItemBigType::NORMAL;
    // Amounts vary with the id for the remaining kinds: 2001 leaves 6 when divided by 7, which
    // gives 7 pieces.
    player.give({item(row->id, isMaterial                             ? 500
                               : row->mainType == ItemBigType::COUPON ? 2
                                                                      : 1 + row->id % 7)});
  }
  // Must follow the gifts, as it dates the stacks that exist by then.
  dateCoupons(player);
  addReward(player, RewardSourceType::ARENA_RANK, "2_9_800|2_2_20000", "11");
  addReward(player, RewardSourceType::SYSTEM_SEND, "2_1_200|0_2001_10|0_2004_2", "维护补偿");
  addReward(player, RewardSourceType::TOWER_RANK, "2_2_30000|2_6_2000", "3");
}

/// The client hears of it as if it had asked for every list.
void tellAllGoods(Request& request) {
  const Player& player = request.player;
  // Each push has the fields of that command's answer. The two hero lists begin with a result of 0
  // and the others don't, so the difference has to stay.
  request.push(BagCmd::LIST_GOODS, list(listOf(player.userItemList)));
  request.push(HeroCmd::LIST_HEROS, list(0, listOf(player.heroList)));
  request.push(HeroCmd::LIST_HEROCLIPS, list(0, listOf(player.heroChipList)));
  request.push(EquipCmd::LIST_USER_EQUIP_BAG, list(listOf(player.userEquipList)));
  request.push(EquipCmd::LIST_EQUIP_CHIP, list(listOf(player.equipChipList)));
  request.push(TreasureCmd::LIST_TREASURE, list(listOf(player.treasureList)));
  request.push(TreasureCmd::LIST_TREASURECHIP, list(listOf(player.treasureChipList)));
  request.push(MuhonCmd::LIST_MUHON, list(listOf(player.muhonList)));
}

// The first word after the hook's name is goods in the same notation as the rewards in setUp(),
// for example 0_2001_10.
void giveGoods(Request& request) {
  const Ref<RewardsVO> gained = request.player.give(bundleOf(request[0].text()));
  request.push(UserCmd::PLAYER_ATTRIBUTES, list(listOf(gained->attrs)));
  tellAllGoods(request);
}

}  // namespace bag

Feature bagAnswers() {
  using namespace bag;
  return {
      .answers =
          {
              {BagCmd::USE_ITEM, useItem},
              {BagCmd::LIST_GOODS, listGoods},
              {BagCmd::SELL_ITEMS, sellItems},
              {BagCmd::LIST_REWARD_CENTER,
               [](Request& request) { return list(0, listOf(request.player.rewardCenterInfo)); }},
              {BagCmd::RECEIVE_REWARD_CENTER, claimReward},
          },
      .hooks = {{"give", giveGoods}},
      .setUp = setUp};
}

}  // namespace server
