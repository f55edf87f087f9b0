/*
 * Answers the requests of two small games, a fruit tree and a card game, whose state lives in the
 * player's Tree and Table. On the tree loadTree has to come first, since it alone adds slots;
 * slotOf then finds a fruit for tellFruit, fastGrow and takeFruit, and note logs what happens to
 * it. In the card game an empty cardOrder means that no hand is out: deal fills it, changeCards
 * redraws parts of it, and claim pays for it and empties it. newDay resets the daily counts of
 * both.
 */
#include "core/utilities/Split.h"
#include "game/state/estate/DongfuUtil.h"
#include "net/commands/DongfuCmd.h"
#include "server/answers/Answers.h"

namespace server {
namespace estate {

int oneTo(int highest) {
  return 1 + static_cast<int>(randomNumber() * highest);
}

// The fruit tree

/// Rows of `FruitRecordConfig`.
enum : int { Budded = 1, Grew, Picked, Discarded, Watered };

struct Tree {
  std::vector<Ref<Fruit>> fruits;
  // Oldest entry first; note keeps it short.
  std::vector<Ref<FruitGrowRecord>> log;
  // picks counts today's harvest against gainNums, and lastId is the id that bud gave out last.
  int picks = 0, lastId = 0;
  bool isStuck = false;  ///< nothing grows, whatever the time
};

// The last matching row in table order wins, and either the level or the VIP level is enough. At
// level 5 with VIP level 3, a row asking for level 20 or VIP 3 matches. The result stays empty if
// no row does.
Ref<TreeLevelConfig> treeLevelOf(const Player& player) {
  Ref<TreeLevelConfig> reached;
  for (const auto& row : LocalDataMgr::getAllCfgsByName<TreeLevelConfig>()) {
    if (row->level <= player.level() || row->vipLevel <= player.value(Keys::VIP_LEVEL))
      reached = row;
  }
  return reached;
}

void note(Player& player, int line, int number = 0, double ago = 0) {
  constexpr std::size_t Kept = 20;
  auto record = make<FruitGrowRecord>();
  record->templateId = line;
  // The time and the number share one text, joined by "_"; ago moves the time back, in the clock's
  // own unit.
  record->info = numberToText(std::floor(player.clock.now() - ago)) + "_" + std::to_string(number);
  std::vector<Ref<FruitGrowRecord>>& log = player.state<Tree>().log;
  log.push_back(record);
  // Each call adds one entry, so dropping one is enough to stay at 20.
  if (log.size() > Kept) log.erase(log.begin());
}

// Makes and logs a fruit but leaves it to the caller to put it into the tree.
Ref<Fruit> bud(Player& player, int kind = DongfuFruitType::SMALL_FRUIT, int stage = 1) {
  constexpr int HighestId = 127;
  Tree& tree = player.state<Tree>();
  do {
    // Ids run from 1 to 127 and start over: 126 gives 127, and 127 gives 1. Ids still on the tree
    // are skipped, so the loop relies on fewer than 127 fruits.
    tree.lastId = tree.lastId % HighestId + 1;
  } while (std::ranges::count(tree.fruits, tree.lastId, &Fruit::fruitId));
  auto fruit = make<Fruit>();
  fruit->fruitId = tree.lastId;
  fruit->fruitType = kind;
  fruit->level = fruit->amount = stage;
  fruit->startTime = player.clock.now();
  note(player, Budded);
  return fruit;
}

/// The slot of the fruit that the request names.
Ref<Fruit>& slotOf(Request& request) {
  // The result is a reference into the vector, which lets takeFruit replace the fruit in place. It
  // must not be kept across anything that adds fruits.
  std::vector<Ref<Fruit>>& fruits = request.player.state<Tree>().fruits;
  const auto slot = std::ranges::find(fruits, request.integer(0), &Fruit::fruitId);
  require(slot != fruits.end());
  return *slot;
}

/// What a veteran's tree has seen before today's fruits.
void rememberDays(Player& player) {
  constexpr double Hour = 3600000;
  // The bud calls in loadTree have just logged their own entries, which would contradict the older
  // history written here.
  player.state<Tree>().log.clear();
  note(player, Picked, 5, 26 * Hour);
  note(player, Budded, 0, 26 * Hour);
  note(player, Watered, 0, 7 * Hour);
  note(player, Grew, 4, 3 * Hour);
  note(player, Grew, 5, 0.3 * Hour);
}

Ref<List> loadTree(Request& request) {
  Player& player = request.player;
  Tree& tree = player.state<Tree>();
  // Fruits are replaced but not removed, so this happens only on the first load.
  if (tree.fruits.empty() && player.isVeteran) {
    tree.fruits.push_back(
        bud(player, DongfuFruitType::SILVER_FRUIT, DongfuUtil::getFruitMaxLevel()));
    tree.fruits.push_back(bud(player, DongfuFruitType::LINGQI_FRUIT, 4));
    tree.fruits.push_back(bud(player, DongfuFruitType::ITEM_FRUIT, 3));
    tree.fruits.push_back(bud(player, DongfuFruitType::EXP_FRUIT, 2));
    rememberDays(player);
  }
  const Ref<TreeLevelConfig> level = treeLevelOf(player);
  while (std::ssize(tree.fruits) < level->fruitNums) tree.fruits.push_back(bud(player));
  return list(0, level->id, listOf(tree.fruits), tree.picks);
}

Ref<List> tellFruit(Request& request) {
  const Tree& tree = request.player.state<Tree>();
  const Ref<Fruit> fruit = slotOf(request);
  const std::optional<double> end = DongfuUtil::periodEnd(*fruit);
  // One request advances a fruit by one stage at most. The new period starts now, so time that
  // passed beyond the old end is not carried over.
  if (end && *end <= request.now() && !tree.isStuck) {
    fruit->level = fruit->amount = rowOf<TreeFruitConfig>(fruit->level)->nextRealm;
    fruit->startTime = request.now();
    // A small fruit learns its real kind on its first growth; until then takeFruit refuses it.
    if (fruit->fruitType == DongfuFruitType::SMALL_FRUIT)
      fruit->fruitType = oneTo(DongfuFruitType::ITEM_FRUIT);
    note(request.player, Grew, fruit->amount);
  }
  return list(0, fruit, listOf(tree.log));
}

Bundle yieldOf(const Player& player, const Fruit& fruit) {
  const auto grade = rowOf<TreeFruitConfig>(fruit.level);
  // Without an amount from fruitYield, the fruit is worth the item of its grade's row instead.
  const auto amount = DongfuUtil::fruitYield(fruit.fruitType, *rowOf<TreeConfig>(player.level()),
                                             *treeLevelOf(player), *grade);
  return amount ? Bundle{money(amount->first, toInt32(amount->second))} : bundleOf(grade->item);
}

Ref<List> takeFruit(Request& request) {
  Player& player = request.player;
  Tree& tree = player.state<Tree>();
  Ref<Fruit>& slot = slotOf(request);
  // Any operation other than PICK_FRUIT counts as discarding, which has no daily limit and gives
  // an empty bundle.
  const bool picks = request.integer(1) == OperateType::PICK_FRUIT;
  require(slot->fruitType != DongfuFruitType::SMALL_FRUIT);
  require(!picks || tree.picks < treeLevelOf(player)->gainNums);
  tree.picks += picks;
  const Ref<RewardsVO> gained = player.give(picks ? yieldOf(player, *slot) : Bundle{});
  // The level has to be logged before the slot is overwritten. The old fruit is still on the tree
  // while bud runs, so the new one gets a different id.
  note(player, picks ? Picked : Discarded, slot->level);
  slot = bud(player);
  return list(0, gained, slot, listOf(tree.log));
}

Ref<List> fastGrow(Request& request) {
  const Ref<Fruit> fruit = slotOf(request);
  const std::optional<double> end = DongfuUtil::periodEnd(*fruit);
  require(end.has_value());
  const auto paid =
      request.player.pay({item(DongfuConstant::XIAN_LU, DongfuConstant::COST_XIANLU)});
  // Moves the start back by one whole period, so that the fruit is due. With start 1000 and end
  // 4000 the start becomes -2000. The stage itself changes in the next tellFruit.
  fruit->startTime -= *end - fruit->startTime;
  note(request.player, Watered);
  return list(0, listOf(paid->userItemList), fruit);
}

// The card game

struct Table {
  Ref<PlayerTree> game = make<PlayerTree>();
  std::string nextDeal;  ///< in place of a random one
};

PlayerTree& dealtGame(Player& player) {
  PlayerTree& game = *player.state<Table>().game;
  require(!game.cardOrder.empty());
  return game;
}

/// In "1_2_3_4_5|1_2_3_4_5" a card is every second sign of each half.
void redraw(std::string& cardOrder, int position) {
  constexpr int Cards = 5, Values = 5;
  require(position >= 0 && position < Cards);
  // A card's two signs lie ten characters apart: position 1 changes characters 2 and 12. Values up
  // to 5 keep each sign a single digit.
  for (const int card : {position, position + Cards})
    cardOrder[2 * card] = static_cast<char>('0' + oneTo(Values));
}

Ref<List> deal(Request& request) {
  Table& table = request.player.state<Table>();
  PlayerTree& game = *table.game;
  require(game.cardOrder.empty());
  // rewardTimes counts free deals only, so paid ones do not use up the daily allowance.
  const bool isFree = game.rewardTimes < constant(ConstantType::MAX_CARD_COUNT);
  const auto paid =
      request.player.pay(isFree ? Bundle{} : Bundle{item(DongfuConstant::SHANG_SHANG_QIAN)});
  game.rewardTimes += isFree;
  game.cardOrder = "0_0_0_0_0|0_0_0_0_0";
  for (const int position : {0, 1, 2, 3, 4}) redraw(game.cardOrder, position);
  // The exchange empties nextDeal, so a prepared hand is dealt once and the next one is random
  // again.
  if (!table.nextDeal.empty()) game.cardOrder = std::exchange(table.nextDeal, "");
  return list(0, table.game, listOf(paid->userItemList));
}

Ref<List> changeCards(Request& request) {
  PlayerTree& game = dealtGame(request.player);
  // Works on a copy, so a bad position or a failed payment leaves the hand as it was. The price
  // depends on the changes made since the last claim.
  std::string order = game.cardOrder;
  for (const Value& position : request.values(0)) redraw(order, position.integer());
  const int price = ExpressionUtil::expression(ExpressionUtil::DONGFU_CHANGE_CARD, game.changes);
  const int gold = request.player.pay(Keys::GOLDEN, price);
  game.cardOrder = order;
  ++game.changes;
  return list(0, Ref(&game), gold);
}

Bundle worthOf(const Player& player, const PlayerTree& game, int elements, int numbers) {
  const auto base = rowOf<TreeConfig>(player.level());
  int silver = DongfuUtil::share(rowOf<TreeOfferConfig>(elements)->silverPercent, base->silver);
  int lingQi = DongfuUtil::share(rowOf<TreeOfferConfig>(numbers)->lingQiPercent, base->lingQi);
  // The previous claim left "elements_numbers", such as "3_1". Its second number selects the
  // addition to silver, here row 1, and its first the addition to lingQi, row 3. Without exactly
  // two numbers there is no addition.
  if (const std::vector<int> last = splitIntegers(game.lastCardType); last.size() == 2) {
    silver += DongfuUtil::share(rowOf<TreeOfferConfig>(last[1])->nextSilverAddition, silver);
    lingQi += DongfuUtil::share(rowOf<TreeOfferConfig>(last[0])->nextLingQiAddition, lingQi);
  }
  Bundle worth{money(Keys::SILVER, silver), money(Keys::LING_QI, lingQi)};
  if (elements == numbers) worth.push_back(item(DongfuConstant::XIAN_LU));
  return worth;
}

Ref<List> claim(Request& request) {
  PlayerTree& game = dealtGame(request.player);
  const CardDeal hands = CardDeal::of(game.cardOrder).value();
  const int elements = DongfuUtil::getOffer(hands.elements),
            numbers = DongfuUtil::getOffer(hands.numbers);
  // The worth has to be worked out before lastCardType is overwritten, as it still needs the
  // previous hand.
  const auto given = request.player.give(worthOf(request.player, game, elements, numbers));
  game.lastCardType = std::to_string(elements) + "_" + std::to_string(numbers);
  game.cardOrder.clear();
  game.changes = 0;
  return list(0, listOf(given->attrs), list(), listOf(given->items));
}

// Fruits, log and a hand already dealt carry over to the new day.
void newDay(Player& player) {
  player.state<Tree>().picks = 0;
  player.state<Table>().game->rewardTimes = 0;
}

}  // namespace estate

Feature estateAnswers() {
  return {.answers =
              {
                  {DongfuCmd::LOAD_TREE_INFO, estate::loadTree},
                  {DongfuCmd::GET_FRUIT_INFO, estate::tellFruit},
                  {DongfuCmd::PICKORDISCARD_FRUIT, estate::takeFruit},
                  {DongfuCmd::FAST_GROW, estate::fastGrow},
                  {DongfuCmd::LOAD_OFFERING_GUI,
                   [](Request& request) {
                     return list(0, request.player.state<estate::Table>().game);
                   }},
                  {DongfuCmd::START_DRAWING, estate::deal},
                  {DongfuCmd::CHANGE_HAND_PATTERNS, estate::changeCards},
                  {DongfuCmd::GET_CARD_REWARD, estate::claim},
              },
          .hooks = {{"tree-stuck",
                     [](Request& request) { request.player.state<estate::Tree>().isStuck = true; }},
                    {"next-deal",
                     [](Request& request) {
                       request.player.state<estate::Table>().nextDeal = request[0].heldText();
                     }}},
          .newDay = estate::newDay};
}

}  // namespace server
