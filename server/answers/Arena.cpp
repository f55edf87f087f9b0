/*
 * Answers the arena commands from a ladder kept separately for each player in the Arena state. The
 * ladder starts from a fixed table of contenders with the player put in at rank 11, and ladderOf()
 * brings it up to date before it is shown or fought on. A won attack swaps the player with a
 * higher entry and pays gold for the new best rank. Prestige is exchanged for goods under daily
 * and total limits, whose counts live in the same record as the rank.
 */
#include "core/utilities/Split.h"
#include "game/state/arena/ArenaConfigs.h"
#include "game/state/arena/ArenaUtil.h"
#include "game/state/plunder/RobModel.h"
#include "net/commands/ArenaCmd.h"
#include "server/Draw.h"
#include "server/answers/Answers.h"
#include "server/fights/Fight.h"

namespace server {
namespace arena {

// Eleven contenders are in the table, so with the player at rank 11 the last of them stands at
// rank 12. FirstRank may be at most one more than the size of the table, or the insertion in
// Arena() would go past the end.
constexpr int FirstRank = 11, BestRankGold = 50, TopListed = 10;
constexpr std::array LuckyRanks{9, 88, 500};

/// A player with a lineup, or the robot of a row.
struct Contender {
  // Without a name this is the id of a RobotConfig row, from which name, level and heroes are then
  // taken.
  int id;
  const char* name = nullptr;
  int level = 0;
  std::vector<int> heroes = {};
  const char* declaration = "";
};
const Contender Contenders[] = {
    {170001, "独孤客", 66, {501, 403, 2, 402, 405, 404}, "但求一败。"},
    {170002, "醉卧松云", 63, {1, 401, 406, 303, 304}},
    {170003, "一蓑烟雨", 61, {407, 2, 305, 302, 306}},
    {5},
    {170004, "铁无双", 55, {308, 1, 307, 205}},
    {4},
    {170005, "晚来风急", 48, {309, 310, 2, 206}},
    {3},
    {170006, "燕归来", 44, {401, 303, 0, 1, 204}, "山高水长，后会有期！"},
    {2},
    {1},
};

// A name decides the kind of entry: with one, the fields come from the table and the first hero
// serves as the icon, so the hero list must not be empty. Without one, the entry is marked as a
// robot and filled from its row.
Ref<ArenaTarget> entryOf(const Contender& contender) {
  auto entry = make<ArenaTarget>();
  entry->id = contender.id;
  entry->announce = contender.declaration;
  if (contender.name) {
    entry->name = contender.name;
    entry->level = contender.level;
    entry->heros = contender.heroes;
    entry->icon = contender.heroes.front();
    return entry;
  }
  const auto robot = rowOf<RobotConfig>(contender.id);
  entry->type = RobType::ROBOT;
  entry->name = robot->name;
  entry->level = robot->level;
  entry->heros = splitIntegers(robot->monsterIds);
  return entry;
}

// The hero ids mean monsters for a robot and roles for anyone else, so the type has to be set
// before the power is reckoned or a fight is started.
Troop troopOfEntry(const ArenaTarget& entry) {
  return entry.type == RobType::ROBOT ? troopOfMonsters(entry.heros, entry.level)
                                      : troopOfRoles(entry.heros, entry.level);
}

/// The ladder as one player meets it.
struct Arena {
  Arena() {
    for (const Contender& contender : Contenders) {
      const auto& entry = ladder.emplace_back(entryOf(contender));
      entry->fightCapcity = powerOf(troopOfEntry(*entry));
    }
    // The player's entry goes in still blank; ladderOf() fills it. The list holds the same object
    // as own, which is how attack() can recognise it by comparing references.
    ladder.insert(ladder.begin() + FirstRank - 1, own);
    record->rank = record->bestRank = FirstRank;
  }

  Ref<PlayerArena> record = make<PlayerArena>();
  Ref<ArenaTarget> own = make<ArenaTarget>();
  std::vector<Ref<ArenaTarget>> ladder;  ///< from rank 1
};

/// One of the robots is always a level above the player.
void keepAhead(ArenaTarget& entry, int level) {
  // A dynamicLevel of 0 leaves the robot at the level of its row. Any other follows the player, so
  // at player level 40 it has level 41 and the sure win in fight() can't apply to it.
  if (entry.type != RobType::ROBOT || rowOf<RobotConfig>(entry.id)->dynamicLevel == 0) return;
  entry.level = level + 1;
  entry.fightCapcity = powerOf(troopOfEntry(entry));
}

// Refreshes the player's own entry, then numbers all ranks from 1 and marks the lucky ones. The
// vector returned is a copy, but its entries are shared with the stored ladder. The announcement
// is left alone, since announce() keeps it in the entry.
std::vector<Ref<ArenaTarget>> ladderOf(Player& player) {
  Arena& arena = player.state<Arena>();
  ArenaTarget& own = *arena.own;
  own.id = player.id;
  own.name = player.name;
  own.level = player.level();
  own.fightCapcity = player.recount();
  own.icon = player.icon;
  own.heros.clear();
  for (const Ref<Hero>& hero : player.lineup()) own.heros.push_back(hero->base);
  for (int rank = 0; const Ref<ArenaTarget>& entry : arena.ladder) {
    entry->rank = ++rank;
    keepAhead(*entry, player.level());
    entry->status = std::ranges::count(LuckyRanks, rank) > 0;
  }
  return arena.ladder;
}

/// Takes the place of a beaten entry that is higher. Gives the gold of a new best rank.
int climb(Player& player, int rank) {
  Arena& arena = player.state<Arena>();
  PlayerArena& record = *arena.record;
  if (rank >= record.rank) return 0;
  // Ranks count from 1 and the vector from 0: beating rank 8 from rank 11 swaps places 7 and 10.
  // The exchange stores the new rank while giving the old one for the index. The rank fields of
  // the entries are stale until the next ladderOf().
  std::swap(arena.ladder[rank - 1], arena.ladder[std::exchange(record.rank, rank) - 1]);
  // A rank only improves here, so the new one is also the best so far.
  record.bestRank = rank;
  player.give({money(Keys::GOLDEN, BestRankGold)});
  return BestRankGold;
}

/// The stronger one wins, but whoever has outgrown a robot beats it for certain.
Ref<FightReport> fight(const Player& player, const ArenaTarget& target) {
  std::optional<bool> win;
  if (target.type == RobType::ROBOT && target.level <= player.level()) win = true;
  return fightOut(troopOf(player), troopOfEntry(target), {.win = win});
}

Ref<List> attack(Request& request) {
  Player& player = request.player;
  const auto ladder = ladderOf(player);
  const auto found = std::ranges::find_if(ladder, [&](const Ref<ArenaTarget>& entry) {
    return entry->type == request.integer(0) && entry->id == request[1].number();
  });
  // The player's own entry is in the ladder too and must not be fought.
  require(found != ladder.end() && *found != player.state<Arena>().own);
  const ArenaTarget& target = **found;
  const int stamina = constant(ConstantType::ARENA_NAILI);
  // Taken before the fight, so it is spent on a defeat as well.
  player.pay(Keys::NAI_LI, stamina);

  const auto report = fight(player, target);
  payForFight(player, report->win, stamina);
  // Here target.rank is still the rank from before the swap, which is the place to be taken.
  // Beating someone lower gives 0 gold.
  const int gold = report->win ? climb(player, target.rank) : 0;
  const Bundle cards{money(Keys::PRESTIGE, 100), money(Keys::SILVER, 5000), item(2019, 2)};
  const auto draw = report->win ? drawOf(player, cards) : make<LettoryVO>();
  const PlayerArena& record = *player.state<Arena>().record;
  return list(0, report, record.rank, totalsAfterFight(player), draw, gold, record.bestRank);
}

// Makes the entry on first use, even if swop() then refuses. The reference is to the entry itself
// and not to its slot in the list, so it stays valid when more are added.
ArenaSwopInfo& countsOf(Player& player, int swopId) {
  auto& all = player.state<Arena>().record->swopInfo;
  for (const Ref<ArenaSwopInfo>& counts : all) {
    if (counts->swopId == swopId) return *counts;
  }
  all.emplace_back(make<ArenaSwopInfo>())->swopId = swopId;
  return *all.back();
}

Ref<List> swop(Request& request) {
  Player& player = request.player;
  const auto row = rowOf<PrestigeSwopConfig>(request[0]);
  const int count = request.integer(1);
  ArenaSwopInfo& counts = countsOf(player, row->id);
  // Checked before the price is worked out, because a negative count would make it negative.
  require(count > 0);
  // A limit of 0 means none. With a daily limit of 5 and 3 taken, asking for 2 passes and asking
  // for 3 is refused.
  require(row->dailyAmount == 0 || counts.amount + count <= row->dailyAmount);
  require(row->totalAmount == 0 || counts.totalAmount + count <= row->totalAmount);
  const int prestige = player.pay(Keys::PRESTIGE, row->costPrestige * count);
  counts.amount += count;
  counts.totalAmount += count;
  return list(0, counts.amount, counts.totalAmount, prestige,
              player.give(bundleOf(row->goods, count)));
}

Ref<List> luckyRanks(Request&) {
  auto winners = make<List>();
  // These winners come from the fixed table and not from the ladder, so climbing doesn't change
  // them. Both ranks must point to contenders with a name, as the robots have none in the table.
  for (int rank : {2, 7}) {
    auto winner = make<LuckRankPlayer>();
    winner->playerId = Contenders[rank - 1].id;
    winner->name = Contenders[rank - 1].name;
    winner->rank = rank;
    winners->push(winner);
  }
  return list(0, winners, listOf(std::vector(LuckyRanks.begin(), LuckyRanks.end())));
}

Ref<List> top(Request& request) {
  auto ladder = ladderOf(request.player);
  // Shortens only the copy; the stored ladder keeps all its entries.
  ladder.resize(TopListed);
  return list(0, listOf(ladder));
}

Ref<List> announce(Request& request) {
  request.player.state<Arena>().own->announce = request[0].text();
  return list(0);
}

void newDay(Player& player) {
  // Only the daily amounts start again; the total amounts go on counting.
  for (const auto& counts : player.state<Arena>().record->swopInfo) counts->amount = 0;
}

}  // namespace arena

Feature arenaAnswers() {
  return {
      .answers =
          {
              {ArenaCmd::LOAD_ARENA_INFO,
               [](Request& request) {
                 return list(0, request.player.state<arena::Arena>().record);
               }},
              {ArenaCmd::LIST_TARGETS,
               [](Request& request) { return list(0, listOf(arena::ladderOf(request.player))); }},
              {ArenaCmd::ATTACK_TARGET, arena::attack},
              {ArenaCmd::SWOP_GOODS, arena::swop},
              {ArenaCmd::LIST_LUCK_RANK, arena::luckyRanks},
              {ArenaCmd::LIST_RANK, arena::top},
              {ArenaCmd::UPDATE_ANNOUNCE, arena::announce},
          },
      .newDay = arena::newDay};
}

}  // namespace server
