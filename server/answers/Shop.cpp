/*
 * Sells by four ways: the mall, the VIP packs, the secret store and the recruiting of heroes. They
 * share one pattern: the request is checked against limits, the player pays, the counters move on
 * and the goods are given. Counters are kept in the player's state as Purchases and SecretStore,
 * and those for recruiting in recruitInfoList, which setUp has to fill before the first draw. A
 * new day clears the mall's daily counts and the gold refreshes of the store.
 */
#include "server/answers/Shop.h"

#include "game/state/shop/RecruitUtil.h"
#include "game/state/shop/ShopUtil.h"
#include "game/state/shop/VipUtil.h"
#include "net/commands/HeroCmd.h"
#include "net/commands/ShopCmd.h"
#include "net/commands/VipCmd.h"
#include "server/answers/Answers.h"

namespace server {
namespace shop {

template <class T>
T takeAny(std::vector<T>& all) {
  // The vector must not be empty, or there is nothing to copy and erase. Each place is equally
  // likely: with 5 elements, a random 0.5 makes 2.5 and so index 2.
  auto place = all.begin() + static_cast<int>(randomNumber() * static_cast<double>(all.size()));
  T taken = *place;
  all.erase(place);
  return taken;
}

Ref<VIPConfig> vipOf(const Player& player) {
  return rowOf<VIPConfig>(player.value(Keys::VIP_LEVEL));
}

// The mall

struct Purchases {
  std::map<int, int> today, ever, presets;  // by row
  std::map<int, int> packs;                 // by item

  int& of(const MallConfig& row) {
    // Rows limited per account count in ever, which newDay leaves alone, the others in today. A
    // row not bought before starts at 0, as the map creates it on first use.
    return (ShopUtil::getTypeByCfg(row) == ShopItemType::ACCOUNT_LIMIT ? ever : today)[row.id];
  }
};

int& timesBought(Player& player, const MallConfig& row) {
  return player.state<Purchases>().of(row);
}

/// All of the order, which is amounts by row, or nothing.
Ref<List> sell(Player& player, const std::map<int, int>& order) {
  // The counts are raised on a copy, which replaces the state once the whole order has been
  // checked and paid. A row refused halfway thus leaves no trace of the rows before it.
  Purchases after = player.state<Purchases>();
  Bundle goods;
  double price = 0;
  for (auto [rowId, amount] : order) {
    const auto row = rowOf<MallConfig>(rowId);
    const int limit = ShopUtil::getLimit(row, player.value(Keys::VIP_LEVEL));
    int& bought = after.of(*row);
    // A limit of 0 means no limit. With a limit of 5 and 3 bought, 2 more pass and 3 are refused.
    require(amount > 0 && (limit == 0 || bought + amount <= limit));
    require(row->openTime.empty() || ShopUtil::isOpen(row->openTime, player.clock.now()));
    // The price depends on how many were bought before, so it has to be worked out before bought
    // is raised.
    price += ShopUtil::getItemsPriceByCount(rowId, row->price, bought, amount);
    bought += amount;
    goods.push_back(item(row->baseId, amount));
  }
  // Compared as a double, so that the cast below gets a price no larger than the player's gold.
  require(price <= player.value(Keys::GOLDEN), Refusal::Gold);
  const int gold = player.pay(Keys::GOLDEN, static_cast<int>(price));
  player.state<Purchases>() = after;
  return list(0, gold, list(), listOf(player.give(goods)->items));
}

Ref<List> buy(Request& request) {
  return sell(request.player, {{request.integer(0), request.integer(1)}});
}

Ref<List> quickBuy(Request& request) {
  std::map<int, int> order;
  for (const Value& entry : request.values(0)) {
    // Entries for the same row are added up: 2 and 3 of one become an order of 5, which is then
    // held against the limit as a whole. Entries of another type are passed over.
    if (auto wanted = entry.as<MallItemVO>()) order[wanted->mallId] += wanted->amount;
  }
  const Ref<List> sold = sell(request.player, order);
  // Remembered after the sale, so a refused order doesn't replace the last presets.
  request.player.state<Purchases>().presets = order;
  return sold;
}

Ref<List> purchases(Request& request) {
  const Purchases& bought = request.player.state<Purchases>();
  return list(0, pairsOf(bought.today), pairsOf(bought.ever), list(), pairsOf(bought.presets));
}

// VIP packs

Ref<List> packs(Request& request) {
  Player& player = request.player;
  return list(0, pairsOf(player.state<Purchases>().packs), player.pointVipBuyAmount);
}

Ref<List> buyPack(Request& request) {
  Player& player = request.player;
  // Found by the giftId column, as the client names the pack and not the level. The id of the row
  // is the VIP level that the pack requires.
  const auto level = rowOf<VIPConfig>(request[0], "giftId");
  int& bought = player.state<Purchases>().packs[level->giftId];
  require(level->id <= player.value(Keys::VIP_LEVEL) && bought < level->totalAmount);
  const Ref<ChangeVO> paid = player.pay({money(Keys::GOLDEN, level->price)});
  ++bought;
  return list(0, listOf(paid->attrVOList), list(),
              listOf(player.give({item(level->giftId)})->items));
}

// The secret store

struct SecretStore {
  std::vector<int> offers;
  // How often each current offer was taken, by the id of its row.
  std::map<int, int> exchanges;
  int goldRefreshes = 0, freeRefreshes = 1;
  double refreshed = 0;

  void restock(const Player& player) {
    constexpr std::size_t Offers = 8;
    auto rows = allRows<SwopConfig>();
    std::erase_if(rows, [&](const auto& row) { return row->minLevel > player.level(); });
    offers.clear();
    // These counts belong to the old offers; kept, they would limit a row that is offered again.
    exchanges.clear();
    while (offers.size() < Offers && !rows.empty()) offers.push_back(takeAny(rows)->id);
  }
};

/// With a free refresh, else a token, else gold. Gives the stacks that changed.
Ref<List> payRefresh(Player& player, SecretStore& store) {
  constexpr int Token = 2004;
  if (store.freeRefreshes > 0) {
    --store.freeRefreshes;
  } else if (player.count(ItemType::ITEM, Token) > 0) {
    return listOf(player.pay({item(Token)})->userItemList);
  } else {
    // The VIP limit holds for refreshes paid with gold; free ones and tokens don't count towards
    // it.
    require(store.goldRefreshes < vipOf(player)->freshTimes);
    player.pay(Keys::GOLDEN, constant(ConstantType::MYSTERYSHOP_REFRESH));
    ++store.goldRefreshes;
  }
  return list();
}

Ref<List> secretStore(Request& request) {
  Player& player = request.player;
  SecretStore& store = player.state<SecretStore>();
  // refreshed starts at 0, so the first visit passes. A visit after the interval adds one free
  // refresh, however long the player was away, up to the maximum of the VIP level.
  if (request.now() >= store.refreshed + constant(ConstantType::MYSTERY_SHOP_REFRESH) * Second) {
    store.refreshed = request.now();
    // Emptied offers make the store restock below without a payment.
    store.offers.clear();
    store.freeRefreshes = std::min(store.freeRefreshes + 1, vipOf(player)->maxFreeAmount);
  }
  const bool refresh = request[0].flag();
  const Ref<List> stacks = refresh ? payRefresh(player, store) : list();
  if (refresh || store.offers.empty()) store.restock(player);
  return list(0, listOf(store.offers), pairsOf(store.exchanges), stacks, store.goldRefreshes,
              store.freeRefreshes, store.refreshed);
}

Ref<List> exchange(Request& request) {
  Player& player = request.player;
  SecretStore& store = player.state<SecretStore>();
  const auto offer = rowOf<SwopConfig>(request[0]);
  // The offer is looked for first: if it isn't there, the second half is skipped and no count is
  // created for it.
  require(std::ranges::count(store.offers, offer->id) > 0 &&
          store.exchanges[offer->id] < offer->num);
  const Ref<ChangeVO> paid = player.pay(bundleOf(offer->costGoods));
  ++store.exchanges[offer->id];
  const Ref<RewardsVO> rewards = player.give(bundleOf(offer->goods));
  // The attributes changed by the payment travel along with the rewards, as the answer has one
  // place for both.
  std::ranges::copy(paid->attrVOList, std::back_inserter(rewards->attrs));
  return list(0, rewards);
}

// Recruiting

/// Of heroes with at least so many stars; each star more is four times as rare.
template <class Row>
int drawFrom(const Player& player, int leastStar) {
  std::vector<int> lots;
  for (const auto& row : allRows<Row>()) {
    constexpr int MostStars = 6;
    const int star = rowOf<RoleConfig>(row->cardId)->starLevel;
    if (row->minLevel > player.level() || star < leastStar) continue;
    // A hero is entered once per lot: 1 for six stars, 4 for five, 16 for four, up to 1024 for
    // one. The max keeps the shift from going negative if a hero has more than six stars.
    lots.insert(lots.end(), std::size_t(1) << 2 * std::max(MostStars - star, 0), row->cardId);
  }
  // takeAny needs at least one lot, and the level and star filters may leave none.
  require(!lots.empty());
  return takeAny(lots);
}

/// The first big draw, and the last of each round, is certain to be good.
int draw(const Player& player, RecruitInfo& info) {
  constexpr int GoodStar = 4;
  // Cleared before the kinds part ways, so the mark is used up by the first draw of any kind; each
  // kind has its own info.
  const bool isFirst = std::exchange(info.firstRecruit, 0) > 0;
  if (info.type == RecruitType::SMALL_RECRUIT) return drawFrom<SmallRecruitConfig>(player, 0);
  if (info.type == RecruitType::MEDIUM_RECRUIT) return drawFrom<GoldMediumRecruitConfig>(player, 0);
  // The smaller kinds have a roundAmount of 0 and must have returned by now, as a remainder by 0
  // is undefined. In a round of 10, the count goes from 9 to 0, and that draw asks for five stars
  // at least.
  info.amount = (info.amount + 1) % info.roundAmount;
  return drawFrom<GoldBigRecruitConfig>(player, info.amount == 0 ? GoodStar + 1
                                                : isFirst        ? GoodStar
                                                                 : 0);
}

Goods priceOfDraws(int kind, int count, bool withTokens) {
  constexpr int Tokens[] = {RecruitUtil::RECRUIT_TAKEN_REN_ID, RecruitUtil::RECRUIT_TAKEN_DI_ID,
                            RecruitUtil::RECRUIT_TAKEN_TIAN_ID};
  if (withTokens || kind == RecruitType::SMALL_RECRUIT) {
    // The kinds are consecutive from 1, so kind - 1 finds the token. The same constant gives the
    // number of tokens per draw for the three kinds.
    return item(Tokens[kind - 1], count * constant(ConstantType::RECRUIT_SMALL_ID));
  }
  if (kind == RecruitType::MEDIUM_RECRUIT) {
    return money(Keys::GOLDEN, count * constant(ConstantType::RECRUIT_MEDIUM_ID));
  }
  return money(Keys::GOLDEN, constant(count == 1 ? ConstantType::RECRUIT_BIG_ID
                                                 : ConstantType::RECRUIT_BIG_TEN_ID));
}

Ref<List> recruit(Request& request) {
  Player& player = request.player;
  const int kind = request.integer(0), count = request.integer(1);
  const bool withTokens = request[2].flag();
  // The kind becomes an index into recruitInfoList below, so it is checked first.
  require(kind >= RecruitType::SMALL_RECRUIT && kind <= RecruitType::BIG_RECRUIT);
  require(count == 1 || count == 10);
  RecruitInfo& info = *player.recruitInfoList[kind - 1];

  // A single draw of the two larger kinds is free once endTime is reached. Asking to pay with
  // tokens turns this down and saves the free draw for later.
  const bool isFree = kind != RecruitType::SMALL_RECRUIT && count == 1 && !withTokens &&
                      info.endTime <= request.now();
  const Ref<ChangeVO> paid =
      player.pay(isFree ? Bundle() : Bundle{priceOfDraws(kind, count, withTokens)});
  // A paid draw leaves the waiting time as it is.
  if (isFree) info.endTime = request.now() + (kind == RecruitType::BIG_RECRUIT ? 2 * Day : Day);

  Bundle cards;
  // The draws share info, so ten big ones in a row pass the end of a round exactly once, wherever
  // the count stood.
  for (int i = 0; i < count; ++i) cards.push_back({ItemType::CARD, draw(player, info)});
  return list(0, listOf(player.give(cards)->heros), player.value(Keys::GOLDEN),
              listOf(paid->userItemList), &info);
}

void setUp(Player& player) {
  for (int kind = RecruitType::SMALL_RECRUIT; kind <= RecruitType::BIG_RECRUIT; ++kind) {
    // Added in the order of the kinds, because recruit finds a kind at index kind - 1; the list
    // has to be empty before.
    RecruitInfo& info = *player.recruitInfoList.emplace_back(make<RecruitInfo>());
    info.type = kind;
    // A time long past, so the first free draw is there from the start.
    info.endTime = 0;
    // Becomes 1 for a new player and 0 for a veteran, who thus has no certain first draw.
    info.firstRecruit = !player.isVeteran;
    info.roundAmount = kind == RecruitType::BIG_RECRUIT ? 10 : 0;
  }
}

void newDay(Player& player) {
  player.state<Purchases>().today.clear();
  player.state<SecretStore>().goldRefreshes = 0;
}

}  // namespace shop

Feature shopAnswers() {
  return {
      .answers =
          {
              {ShopCmd::BUY_SHOP_ITEMS, shop::buy},
              {ShopCmd::QUICK_BUY, shop::quickBuy},
              {ShopCmd::PERSON_BUY_INFO, shop::purchases},
              {ShopCmd::GET_SECRETSTORE_INFO, shop::secretStore},
              {ShopCmd::SWOP_ITEMS, shop::exchange},
              {VipCmd::GET_VIP_BUGINFO, shop::packs},
              {VipCmd::BUY_VIP_GIFTBAG, shop::buyPack},
              {HeroCmd::LOAD_RECRUIT_INFO,
               [](Request& request) { return list(0, listOf(request.player.recruitInfoList)); }},
              {HeroCmd::HERO_RECRUIT, shop::recruit},
          },
      .setUp = shop::setUp,
      .newDay = shop::newDay};
}

}  // namespace server
