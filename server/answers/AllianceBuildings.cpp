/*
 * Answers the requests made in an alliance's buildings: upgrades, incense, shop, tasks, altar,
 * beast and welfare. All of them work on the `Buildings` state of the player, which holds the
 * works of each alliance by its id, what the player did today, what he has learned, and the sale
 * and tasks of the current two hours. Handlers usually check a limit, take the price, and only
 * then count the deed, so that a refusal leaves the counters alone. Shop and task lists pass
 * through `renewed`, which replaces them when the period has changed; `newDay` clears only today's
 * part.
 */
#include "game/state/alliance/BuildingOffers.h"
#include "net/commands/AllianceCmd.h"
#include "records/Rewards.h"
#include "server/Alliances.h"
#include "server/Totals.h"
#include "server/answers/Answers.h"

// What is done in an alliance's buildings, and its welfare.
namespace server {
namespace buildings {

// These codes go to the client in a `Refusal`, in place of the reply's fields.
enum : int { SoldOut = -310, AtItsLimit = -311, EnoughForToday = -312 };
constexpr int IncenseADay = 3, ArticlesOnSale = 5, TasksOffered = 4, Topics = 4;

/// What one alliance has reached.
struct Works {
  // The level that each attribute's skill has reached for the alliance; it caps what a player can
  // learn.
  std::map<int, int> studied;
  int beastLevel = 1, beastExp = 0;
  std::vector<int> claimed;
  int pot = 0;
};

/// What the player has done today.
struct Today {
  // Each of these counts against a daily limit, except `donated`, which `donors` shows as the
  // player's own contribution.
  int incense = 0, donated = 0, tasksDone = 0, strolls = 0, seeks = 0;
  bool fed = false;
  std::map<int, int> bought;
};

// `works` is kept by alliance id, so a player who changes alliances finds the works of the new
// one, while `learned` and `today` go with him.
struct Buildings {
  std::map<int, Works> works;  ///< by alliance
  Today today;
  std::map<int, int> learned;
  int period = 0;           ///< the two hours that sale and tasks are from
  std::map<int, int> sale;  ///< how many of each article are sold
  std::vector<Ref<AllianceTaskVO>> tasks;
  int tasksDealt = 0;
};

// The first access creates the entry, with a beast of level 1 and an empty pot. It also refuses a
// player without an alliance.
Works& worksOf(Player& player) {
  return player.state<Buildings>().works[allianceOf(player).id];
}

/// Like all here, it refuses a player who is in no alliance.
Today& todayOf(Player& player) {
  allianceOf(player);
  return player.state<Buildings>().today;
}

int levelOf(Player& player, int building) {
  return allianceOf(player).levels[building];
}

int topLevel() {
  return constant(ConstantType::ALLAINCE_BUILDING_MX_LEVEL);
}

// Raises one building by one level at the alliance's cost, for its leader only.
Ref<List> upgrade(Request& request) {
  constexpr int FirstName = 2549;
  Alliance& alliance = allianceLedBy(request.player);
  const int building = request.integer(0);
  // Must come before the index below, which would otherwise add a building that does not exist.
  require(alliance.levels.contains(building));
  const bool isCity = building == BuildingType::MAIN_CITY;
  int& level = alliance.levels[building];
  // The main city may grow to the top level, the others only up to the alliance's level. At
  // alliance level 3, a shop of level 2 can be raised once and is then refused.
  require(level < (isCity ? topLevel() : alliance.level()), AtItsLimit);
  const auto row = rowOf<AllianceBuildConfig>(level);
  // The price stands in the row of the present level: going from 2 to 3 costs what row 2 says. The
  // level itself rises only after the fund is charged.
  alliance.spend(isCity ? row->costFund : row->buildCostFund);
  const std::string name = rowOf<LanguageConfig>(FirstName + building)->desc;
  alliance.log(request.now(), AllianceEvent::Upgraded, name + "_" + std::to_string(++level));
  return list(0, alliance.fund);
}

// The main city

Ref<List> donors(Player& player) {
  // The player's own row comes from today's count and the others' from their records. Those who
  // gave nothing today are left out.
  const Ref<List> rows = list();
  for (const auto& member : allianceOf(player).members) {
    auto row = make<DonateRankVO>();
    row->name = member->name;
    row->contribution =
        member->playerId == player.id ? todayOf(player).donated : member->contribute;
    if (row->contribution > 0) rows->push(row);
  }
  return rows;
}

Ref<List> incense(Request& request) {
  Player& player = request.player;
  Alliance& alliance = allianceOf(player);
  Today& today = todayOf(player);
  const IncenseOffer offer =
      incenseOffer(*rowOf<AllianceBuildConfig>(alliance.level()), request.integer(0));
  // A currency of 0 marks a kind of incense that is not offered.
  require(offer.currency != 0);
  require(today.incense < IncenseADay, EnoughForToday);
  // Paid before the contribution is credited and the counter raised, so a refused payment gives
  // nothing and uses up none of the three times.
  player.pay(offer.currency, offer.cost);
  contribute(player, offer.contribution, offer.fund);
  ++today.incense;
  today.donated += offer.contribution;
  alliance.log(request.now(), AllianceEvent::Incense,
               player.name + "_" + std::to_string(offer.fund));
  return list(0, player.totals({offer.currency, Keys::CONTRIBUTION}), alliance.fund,
              donors(player));
}

// What is renewed at every even hour

/// The next in turn that the player does not hold.
Ref<AllianceTaskVO> dealTask(Buildings& state) {
  // Steps through the table in sevens, so that neighbours in the table are not dealt together:
  // with 10 rows the order is 0, 7, 4, 1 and so on. A row count divisible by 7 would leave most
  // rows out of reach.
  constexpr int Stride = 7;
  const auto rows = allRows<AllianceTaskConfig>();
  auto task = make<AllianceTaskVO>();
  task->endTime = 0;
  // Ends only at a task that is not held, so the table needs more reachable rows than the player
  // has tasks.
  do {
    task->taskId = rows[state.tasksDealt++ * Stride % rows.size()]->id;
  } while (std::ranges::count(state.tasks, task->taskId, &AllianceTaskVO::taskId) > 0);
  return task;
}

// An end time of 0 marks a task that is offered but not started.
bool isUnderWay(const Ref<AllianceTaskVO>& task) {
  return task->endTime > 0;
}

/// Those that were started stay.
void dealTasks(Buildings& state) {
  // Drops the offers not yet started, then fills up to four. With one task under way, three new
  // ones are dealt.
  std::erase_if(state.tasks, std::not_fn(isUnderWay));
  while (std::ssize(state.tasks) < TasksOffered) state.tasks.push_back(dealTask(state));
}

// Puts five articles on sale, starting at a row that moves on by one each period and wraps round:
// with 8 rows, period 12 offers rows 4, 5, 6, 7 and 0.
void stockSale(Buildings& state) {
  const auto rows = LocalDataMgr::getAlikeCfg<AllianceShopConfig>(AllianceShopType::SNAP);
  // The purchase limit of sale articles starts afresh with each period; that of the other articles
  // lasts until the new day.
  for (const auto& row : rows) state.today.bought.erase(row->id);
  state.sale.clear();
  for (int i = 0; i < ArticlesOnSale; ++i) {
    const auto& row = rows[(state.period + i) % rows.size()];
    // The share already sold rises by quarters along the list: for articles of 20 each, 0, 5, 10,
    // 15 and 20 are gone.
    state.sale[row->id] = row->totalAmount * i / (ArticlesOnSale - 1);  // the last is sold out
  }
}

// Returns the state after replacing sale and tasks if a new period has begun. Handlers that show
// or sell them call this first.
Buildings& renewed(Player& player) {
  allianceOf(player);
  Buildings& state = player.state<Buildings>();
  // Counts whole spans of two hours on the clock: 5 hours give 2, and 6 hours give 3.
  const int period = static_cast<int>(player.clock.now() / (2 * Hour));
  // Stores the new period and compares the old one in one step, so the stock is renewed once per
  // period. A fresh state has period 0, which differs from that of any present-day clock, so the
  // first call fills it.
  if (std::exchange(state.period, period) == period) return state;
  stockSale(state);
  dealTasks(state);
  return state;
}

// The shop

Ref<List> shop(Request& request) {
  const Buildings& state = renewed(request.player);
  return list(0, pairsOf(state.sale), pairsOf(state.today.bought));
}

Ref<List> buy(Request& request) {
  Player& player = request.player;
  Buildings& state = renewed(player);
  const auto article = rowOf<AllianceShopConfig>(request[0]);
  const bool isOnSale = state.sale.contains(article->id);
  // An article on sale is limited by its stock. Any other must belong to exactly the shop's
  // present level, not merely to a lower one.
  require(isOnSale ? state.sale[article->id] < article->totalAmount
                   : article->level == levelOf(player, BuildingType::ALLIANCE_SHOP),
          SoldOut);
  int& bought = state.today.bought[article->id];
  // A second limit, for this player alone, which also depends on his title in the alliance.
  require(bought < buyLimit(*article, membershipOf(player)->allianceTitle), SoldOut);
  // The payment stands before both counters, so that a refused one uses up neither the stock nor
  // the player's limit.
  const int left = player.pay(Keys::CONTRIBUTION, article->costContribute);
  ++bought;
  if (isOnSale) ++state.sale[article->id];
  return list(0, left, player.give(bundleOf(article->goods)));
}

// The task hall

int topicOf(const Player& player) {
  // Gives 1 to 4 in turn, one topic a day: day 9 has topic 2. It enters into the reward in
  // `completeTask`.
  return player.clock.today() % Topics + 1;
}

// Finds a held task by its id and refuses once the day's tasks are done. It returns the slot
// itself, not a copy, so that `completeTask` can put a new task in its place.
Ref<AllianceTaskVO>& taskOf(Request& request) {
  require(todayOf(request.player).tasksDone < AllianceConstant::DAILY_TASK_COUNT, EnoughForToday);
  auto& tasks = request.player.state<Buildings>().tasks;
  const auto found = std::ranges::find(tasks, request.integer(0), &AllianceTaskVO::taskId);
  require(found != tasks.end());
  return *found;
}

Ref<List> tasks(Request& request) {
  const Buildings& state = renewed(request.player);
  return list(0, state.today.tasksDone, listOf(state.tasks), topicOf(request.player));
}

Ref<List> freshTasks(Request& request) {
  Buildings& state = renewed(request.player);
  // If all tasks are under way there is nothing to replace, so the gold is not taken.
  require(!std::ranges::all_of(state.tasks, isUnderWay));
  const int gold =
      request.player.pay(Keys::GOLDEN, constant(ConstantType::ALLIANCE_REFRESH_TASK_GOLD));
  dealTasks(state);
  return list(0, gold, listOf(state.tasks));
}

Ref<List> startTask(Request& request) {
  const Ref<AllianceTaskVO> task = taskOf(request);
  require(!isUnderWay(task));
  // The cost is in minutes and the clock in milliseconds: 30 minutes add 1,800,000. The time set
  // here also protects the task from being replaced by `dealTasks`.
  task->endTime = request.now() + rowOf<AllianceTaskConfig>(task->taskId)->costTime * Minute;
  return list(0, task);
}

Ref<List> completeTask(Request& request) {
  Player& player = request.player;
  Ref<AllianceTaskVO>& task = taskOf(request);
  const auto row = rowOf<AllianceTaskConfig>(task->taskId);
  const bool isPaidFor = request.integer(1) != 0;
  // Gold finishes a started task at any moment. Without it the time must be up, with one second of
  // grace for a client whose clock runs slightly ahead.
  require(isUnderWay(task) && (isPaidFor || task->endTime <= request.now() + Second));
  if (isPaidFor) player.pay(Keys::GOLDEN, row->costGold);
  const int reward =
      taskReward(*row, levelOf(player, BuildingType::ALLIANCE_TASK), topicOf(player)).total();
  // The same amount goes to the player as contribution and to the alliance as fund.
  contribute(player, reward, reward);
  ++todayOf(player).tasksDone;
  // The finished task is still in the list while the new one is dealt, so the same task can't come
  // straight back.
  task = dealTask(player.state<Buildings>());
  return list(0, player.value(Keys::GOLDEN), player.value(Keys::CONTRIBUTION),
              allianceOf(player).fund, task);
}

// The altar

Ref<List> skills(Request& request) {
  return list(0, pairsOf(request.player.state<Buildings>().learned),
              pairsOf(worksOf(request.player).studied));
}

// Raises the alliance's level of a skill, which by itself strengthens nobody: it only lets members
// `learn` up to it.
Ref<List> study(Request& request) {
  Alliance& alliance = allianceLedBy(request.player);
  const auto skill = rowOf<AllianceTechConfig>(request[0], "attrKey");
  const int altar = alliance.levels[BuildingType::MAGIC_ALTAR];
  int& level = worksOf(request.player).studied[skill->attrKey];
  // The altar limits twice: the skill's level must be below the altar's, and the skill must be
  // open at the altar's level.
  require(level < altar && skill->openLevel <= altar, AtItsLimit);
  alliance.spend(studyPrice(*skill, level));
  ++level;
  return list(0, alliance.fund);
}

// Raises the player's own level of a skill, at most to the level that the alliance has studied.
Ref<List> learn(Request& request) {
  Player& player = request.player;
  const auto skill = rowOf<AllianceTechConfig>(request[0], "attrKey");
  int& level = player.state<Buildings>().learned[skill->attrKey];
  require(level < worksOf(player).studied[skill->attrKey], AtItsLimit);
  // The price depends on the level before the raise, so it is taken before `level` is incremented
  // below.
  const int left = player.pay(Keys::CONTRIBUTION, learnPrice(*skill, level));
  // The first level adds `attrValue` and each later one `attrValAdd`: with 100 and 20, three
  // levels make 140. The bonus counts for the whole lineup.
  player.state<LineupBonus>().byAttribute[skill->attrKey] +=
      level++ == 0 ? skill->attrValue : skill->attrValAdd;
  // Must follow the change of the bonus, so that the power sent back includes it.
  const int power = player.recount();
  return list(0, left, list(), power, listOf(player.lineup()));
}

// The deity beast

Ref<AllianceBossRewardConfig> gardenOf(Player& player) {
  // The row goes by the level of the building, which is separate from the level of the beast in
  // `Works`. It sets prices, rewards and daily limits.
  return rowOf<AllianceBossRewardConfig>(levelOf(player, BuildingType::DEITY_BEAST));
}

/// Every other member has fed it.
int feedsOf(Player& player) {
  // With 7 members this gives 3, and 4 once the player has fed it as well.
  return static_cast<int>(allianceOf(player).members.size() / 2) + todayOf(player).fed;
}

Ref<List> silverAndContribution(const Player& player) {
  return player.totals({Keys::SILVER, Keys::CONTRIBUTION});
}

Ref<List> beast(Request& request) {
  const Works& works = worksOf(request.player);
  const Today& today = todayOf(request.player);
  return list(0, works.beastLevel, works.beastExp, feedsOf(request.player), today.fed,
              today.strolls);
}

Ref<List> feed(Request& request) {
  Player& player = request.player;
  const auto garden = gardenOf(player);
  // Two limits hold here: once a day for the player, and the garden's daily number of meals for
  // all members together.
  require(!todayOf(player).fed && feedsOf(player) < garden->dailyTime,
          AllianceResult::BEAST_IS_FULL);
  player.pay(Keys::SILVER, garden->silver);
  contribute(player, garden->contribute, garden->fund);
  todayOf(player).fed = true;
  Works& works = worksOf(player);
  // Each meal counts as one point of experience, and the needed number is in the row of the
  // beast's own level. If that is 5, the fifth meal raises the level and the count starts again at
  // 0. At the top level the beast no longer rises.
  if (++works.beastExp >= rowOf<AllianceBossRewardConfig>(works.beastLevel)->feedTime &&
      works.beastLevel < topLevel()) {
    ++works.beastLevel;
    works.beastExp = 0;
  }
  return list(0, silverAndContribution(player), works.beastLevel, works.beastExp);
}

Ref<List> stroll(Request& request) {
  Player& player = request.player;
  const auto garden = gardenOf(player);
  // The number of strolls a day comes from the garden's row, so it can change with the building's
  // level.
  require(todayOf(player).strolls < garden->stroll, EnoughForToday);
  player.pay(Keys::SILVER, garden->strollSilver);
  contribute(player, garden->strollContribute, garden->strollFund);
  ++todayOf(player).strolls;
  return list(0, silverAndContribution(player), allianceOf(player).fund);
}

// Welfare

Ref<List> welfare(Request& request) {
  const Ref<List> vices = list();
  for (const auto& vice : allianceLedBy(request.player).titled(AllianceTitleType::VICE))
    vices->push(list(vice->playerId, vice->name));
  const Works& works = worksOf(request.player);
  return list(0, todayOf(request.player).seeks, works.pot, listOf(works.claimed), vices);
}

Ref<List> claimTarget(Request& request) {
  Player& player = request.player;
  const auto target = rowOf<AllianceBuildConfig>(request[0]);
  std::vector<int>& claimed = worksOf(player).claimed;
  // The row's id is the alliance level to be reached. `claimed` is kept with the alliance, so each
  // level is rewarded once there.
  require(target->id <= allianceLedBy(player).level() &&
          std::ranges::count(claimed, target->id) == 0);
  claimed.push_back(target->id);
  player.give({money(Keys::GOLDEN, target->rewardGold)});
  return list(0, player.value(Keys::GOLDEN));
}

Ref<List> seek(Request& request) {
  constexpr int Found = 180;
  Alliance& alliance = allianceLedBy(request.player);
  // Open only to an alliance at the top level with no free place left; `fillUp` and `setLevels`
  // can bring one there.
  require(alliance.level() == topLevel() && alliance.isFull());
  require(todayOf(request.player).seeks < AllianceConstant::SEEK_TIME, EnoughForToday);
  alliance.spend(rowOf<AllianceBuildConfig>(topLevel())->seekFund);
  ++todayOf(request.player).seeks;
  // Each search adds 180 to the pot, where the gold stays until `grant` shares it out.
  return list(0, alliance.fund, worksOf(request.player).pot += Found);
}

// Shares out the whole pot in one request. All entries are checked before anything is changed, so
// one bad share refuses the whole.
Ref<List> grant(Request& request) {
  Player& player = request.player;
  const Alliance& alliance = allianceLedBy(player);
  int sum = 0, own = 0;
  for (const Value& each : request.values(0)) {
    // An entry of another type becomes null and is refused by the next check.
    const auto share = unbox<Ref<GrantRewardVO>>(each).value_or(nullptr);
    // A share can't be negative, as it could otherwise balance one that is too large. Receivers
    // must be the leader or a vice.
    require(share && share->golden >= 0 &&
            alliance.member(share->playerId)->allianceTitle <= AllianceTitleType::VICE);
    sum += share->golden;
    if (share->playerId == player.id) own += share->golden;
  }
  // The shares must use up the pot exactly: from 360, shares of 200 and 160 pass, and 200 and 100
  // are refused.
  require(sum == worksOf(player).pot);
  worksOf(player).pot = 0;
  // Only the player's own shares are paid into this account; those of the vices just leave the
  // pot.
  player.give({money(Keys::GOLDEN, own)});
  return list(0, player.value(Keys::GOLDEN));
}

/// All buildings get that level.
void setLevels(Request& request) {
  for (auto& [building, level] : allianceOf(request.player).levels) level = request.integer(0);
}

/// Fills the alliance with members, and its pot with that much gold.
void fillUp(Request& request) {
  Alliance& alliance = allianceOf(request.player);
  // Admits made-up members until there is no place left. The number in the name is the member
  // count before each one joins, so the names differ.
  while (!alliance.isFull()) {
    ApplyInfoVO joining;
    joining.playerId = request.player.newId();
    joining.name = "道友" + std::to_string(alliance.members.size());
    alliance.admit(joining);
  }
  worksOf(request.player).pot = request.integer(0);
}

/// The veteran leads the first alliance.
void setUp(Player& player) {
  if (!player.isVeteran) return;
  // Fills in the works of the alliance with id 1 directly, without asking whether the player is in
  // it.
  Works& works = player.state<Buildings>().works[1];
  works.studied = {{Keys::HP, 3}, {Keys::ATTACK, 2}, {Keys::SPELL_DEFENSE, 1}};
  works.beastLevel = 3;
  works.beastExp = 37;
  works.claimed = {2};
}

}  // namespace buildings

Feature allianceBuildingAnswers() {
  // `newDay` replaces `today` as a whole, so a counter added to that struct is reset with it.
  // Works, learned skills, sale and tasks stay.
  return {
      .answers = {{AllianceCmd::UPGRADE_ALLIANCE_BUILD, buildings::upgrade},
                  {AllianceCmd::GET_HALL_INFO,
                   [](Request& request) { return list(0, buildings::donors(request.player)); }},
                  {AllianceCmd::INCENCE, buildings::incense},
                  {AllianceCmd::GET_ALLIANCE_SHOP_INFO, buildings::shop},
                  {AllianceCmd::SWOP_ALLIANCE_ITEM, buildings::buy},
                  {AllianceCmd::GET_PLAYER_ALLIANCE_TASKS, buildings::tasks},
                  {AllianceCmd::FRESH_ALLIANCE_TASKS, buildings::freshTasks},
                  {AllianceCmd::ACCPET_ALLIANCE_TASK, buildings::startTask},
                  {AllianceCmd::COMPLETE_ALLIANCE_TASK, buildings::completeTask},
                  {AllianceCmd::LOAD_MAGIC_ALTAR_INFO, buildings::skills},
                  {AllianceCmd::UPDATE_TECHNOLOGY_SKILL, buildings::study},
                  {AllianceCmd::LRARN_TECHNOLOGY_SKILL, buildings::learn},
                  {AllianceCmd::GET_DEITYBEAST_INFO, buildings::beast},
                  {AllianceCmd::FEED_DEITYBEAST, buildings::feed},
                  {AllianceCmd::STROLL_DEITYBEAST, buildings::stroll},
                  {AllianceCmd::GET_WELFARE_INFO, buildings::welfare},
                  {AllianceCmd::GET_ALLIANCE_REWARD, buildings::claimTarget},
                  {AllianceCmd::SEEK_WELFARE, buildings::seek},
                  {AllianceCmd::GETANDGRANT_GOLDEN, buildings::grant}},
      .hooks = {{"alliance-levels", buildings::setLevels}, {"alliance-fill", buildings::fillUp}},
      .setUp = buildings::setUp,
      .newDay = [](Player& player) { player.state<buildings::Buildings>().today = {}; },
  };
}

}  // namespace server
