/*
 * Runs the climb of a tower, in which the player fights one of three teams per layer, gathers
 * stars and spends them on bonuses, and trades tower score for goods. Run keeps the state, but
 * teams and offers are computed from the layer each time, so a choice by position means what was
 * shown as long as the layer is the same. After enter, challenge and chooseBonus take turns until
 * a defeat sets the status to LOST; then revive continues the run, or a reset ends it.
 */
#include "game/state/tower/TowerUtil.h"
#include "net/commands/TowerCmd.h"
#include "server/answers/Answers.h"
#include "server/fights/Fight.h"

namespace server {
namespace tower {

constexpr int NoRunsLeft = -301, NoBonusNow = -302, TooFewStars = -303, SoldOut = -304;
// Percent stored under this key has no effect in a fight until chooseBonus moves it to a real
// attribute.
constexpr int Unchosen = 0;  // the key of the starting bonus
constexpr int Teams = 3;

struct Run {
  Ref<PlayerTower> record = make<PlayerTower>();
  std::map<int, int> bonuses;
  // mayBuy is set anew by each climb, so an offer that is not used before the next victory is
  // gone.
  bool hasBegun = false, mayBuy = false;
  // Set by the hook "tower-lose" and used up by the next fight; reset leaves it alone.
  bool losesNext = false;
};

/// The cheapest first; which attribute that is changes from stop to stop.
std::vector<Ref<TowerAttribute>> offersOf(const Run& run) {
  constexpr int Offers[] = {Keys::BASE_HP_PERCENT, Keys::BASE_ATK_PERCENT, Keys::DEFENSE_PERCENT};
  constexpr int Prices[] = {3, 12, 24};
  std::vector<Ref<TowerAttribute>> offers;
  for (int i = 0; i < std::ssize(Offers); ++i) {
    const Ref<TowerAttribute> offer = offers.emplace_back(make<TowerAttribute>());
    // Shifts the attributes by one at each stop while the prices stay: the cheapest is HP at
    // first, then attack, then defense, then HP again.
    offer->key = Offers[(i + run.record->layer / TowerUtil::BONUS_EVERY) % std::size(Offers)];
    // One star buys one percent, so 3 stars give 3 percent and 24 give 24.
    offer->value = offer->costStar = Prices[i];
  }
  return offers;
}

Ref<List> bonusesOf(const Run& run) {
  auto owned = make<List>();
  for (const auto& [key, percent] : run.bonuses) owned->push(attributeOf(key, percent));
  return owned;
}

std::vector<Ref<TowerTarget>> teamsOf(const Run& run) {
  constexpr int FirstMonster = 10001, Monsters = 11, Places = 6;
  std::vector<Ref<TowerTarget>> teams;
  for (int i = 0; i < Teams; ++i) {
    const Ref<TowerTarget> team = teams.emplace_back(make<TowerTarget>());
    // Numbers the teams through the whole tower: layer 0 has 1 to 3, layer 1 has 4 to 6.
    team->baseId = run.record->layer * Teams + i + 1;
    // On layer 5 the teams have levels 18, 24 and 30.
    team->level = 8 + run.record->layer * 2 + i * 6;
    team->heroBaseIds.resize(Places);
    // The teams field four, five and six monsters. Their ids follow one another modulo 11, so none
    // appears twice in a team: baseId 1 gives 10005 to 10008.
    for (int place = 0; place < Places - Teams + 1 + i; ++place)
      team->heroBaseIds[place] = FirstMonster + (team->baseId * 4 + place) % Monsters;
  }
  return teams;
}

// Clears what belongs to one run. Records, purchases and the number of challenges stay, so a reset
// does not give the used attempt back.
void reset(Run& run) {
  PlayerTower& record = *run.record;
  record.layer = record.status = record.stars = record.totalStars = record.revives = 0;
  run.bonuses.clear();
  run.hasBegun = run.mayBuy = false;
}

Ref<List> enter(Request& request) {
  Run& run = request.player.state<Run>();
  // Entering a run that has begun costs nothing and just returns offers and bonuses. The type is
  // fixed when the run starts.
  if (!run.hasBegun) {
    require(run.record->challenges < constant(ConstantType::TOWER_CHALLENGE_TIMES), NoRunsLeft);
    ++run.record->challenges;
    run.record->type = request.integer(0);
    run.hasBegun = true;
    // One percent for five stars of the best run: 64 stars give 12. With fewer than five nothing
    // is stored, and chooseBonus finds no starting bonus to place.
    if (const int percent = run.record->maxStars / 5) run.bonuses[Unchosen] = percent;
  }
  return list(0, listOf(offersOf(run)), bonusesOf(run));
}

void climb(Player& player, Run& run, const FightReport& report, int multiple) {
  PlayerTower& record = *run.record;
  // Counts the player's units still alive, which stand at positions up to 50; the grade below
  // depends on how many fell.
  const auto survivors = std::ranges::count_if(
      report.finalResults, [](const auto& unit) { return unit->position <= 50 && unit->hp > 0; });
  // The multiple is the team's position, so the third team brings three times the stars of its
  // grade.
  const int stars =
      multiple * TowerUtil::gradeOf(static_cast<int>(std::ssize(report.attackTroop) - survivors));
  record.stars += stars;
  // Adds to totalStars first and then compares, so the record includes this victory. Purchases
  // lower `stars` but not totalStars.
  record.maxStars = std::max(record.maxStars, record.totalStars += stars);
  // The layer rises here, before the checks below; that is why scoreAbove gets the layer minus
  // one.
  record.maxLayer = std::max(record.maxLayer, ++record.layer);
  run.mayBuy = record.layer % TowerUtil::BONUS_EVERY == 0;
  if (record.layer % TowerUtil::REWARD_EVERY == 0)
    player.give({money(Keys::TOWER_SCORE, TowerUtil::scoreAbove(record.layer - 1, record.type))});
}

/// The player's troop with the bonuses of this run.
Troop climbers(const Player& player, const Run& run) {
  Troop troop = troopOf(player);
  // Does nothing for an attribute without a bonus. An attack of 200 with 12 percent becomes 224.
  const auto raise = [&](int Totals::* total, int key) {
    const auto bonus = run.bonuses.find(key);
    if (bonus == run.bonuses.end()) return;
    for (Fighter& fighter : troop)
      fighter.totals.*total = toInt32(fighter.totals.*total * (1 + bonus->second / 100.0));
  };
  raise(&Totals::hp, Keys::BASE_HP_PERCENT);
  raise(&Totals::attack, Keys::BASE_ATK_PERCENT);
  raise(&Totals::defense, Keys::DEFENSE_PERCENT);
  // One bonus covers both kinds of defense.
  raise(&Totals::spellDefense, Keys::DEFENSE_PERCENT);
  return troop;
}

Ref<List> challenge(Request& request) {
  Player& player = request.player;
  Run& run = player.state<Run>();
  const int position = request.integer(0);
  require(run.hasBegun && run.record->status == TowerStatus::CLIMBING && position >= 1 &&
          position <= Teams);
  // Must be built before climb raises the layer. The answer below calls teamsOf again and so shows
  // the next layer's teams after a victory.
  const Ref<TowerTarget> team = teamsOf(run)[position - 1];
  // exchange clears losesNext while reading it, so a single fight is forced to be lost; without it
  // the fight decides.
  const Ref<FightReport> report =
      fightOut(climbers(player, run), troopOfMonsters(team->heroBaseIds, team->level),
               {.win = std::exchange(run.losesNext, false) ? std::optional(false) : std::nullopt});
  if (report->win) {
    climb(player, run, *report, position);
  } else {
    // Blocks further challenges until revive or a reset. The silver is a consolation that depends
    // on the stars of the run.
    run.record->status = TowerStatus::LOST;
    player.give(
        {money(Keys::SILVER, ExpressionUtil::expression(ExpressionUtil::SILVER_BOSS_OR_TOWER,
                                                        run.record->totalStars))});
  }
  return list(0, player.totals({Keys::TOWER_SCORE, Keys::SILVER}),
              run.mayBuy ? listOf(offersOf(run)) : make<List>(), listOf(teamsOf(run)), report);
}

// Takes the offer's position from 1. At a stop it sells the offer for stars; elsewhere it places
// the starting bonus for free.
Ref<List> chooseBonus(Request& request) {
  Run& run = request.player.state<Run>();
  const auto offers = offersOf(run);
  require(request.integer(0) >= 1 && request.integer(0) <= std::ssize(offers));
  const TowerAttribute& offer = *offers[request.integer(0) - 1];
  if (!run.mayBuy) {
    require(run.bonuses.contains(Unchosen), NoBonusNow);
    // extract removes the starting bonus as it is read, so it can be placed once. With 12 waiting
    // and 3 already on the attribute, the result is 15.
    run.bonuses[offer.key] += run.bonuses.extract(Unchosen).mapped();
    return list(0, run.record);
  }
  require(run.record->stars >= offer.costStar, TooFewStars);
  run.record->stars -= offer.costStar;
  run.bonuses[offer.key] += offer.value;
  // One purchase per stop.
  run.mayBuy = false;
  return list(0, run.record);
}

Ref<List> revive(Request& request) {
  PlayerTower& record = *request.player.state<Run>().record;
  require(record.status == TowerStatus::LOST);
  // The price depends on the revivals before this one, so it is paid before the count goes up.
  // Layer, stars and bonuses are kept.
  const int gold = request.player.pay(
      Keys::GOLDEN, ExpressionUtil::expression(ExpressionUtil::TOWER_REVIVE, record.revives));
  ++record.revives;
  record.status = TowerStatus::CLIMBING;
  return list(0, gold);
}

/// Nobody has reached the third kind.
Ref<List> board(Request& request) {
  constexpr const char* Names[] = {"凌霄子", "步青云", "摘星客", "云外天", "石不言", "风满楼"};
  const int type = request.integer(0);
  auto rows = make<List>();
  if (type > 2) return list(0, rows);
  // Builds rivals in falling order. For type 1 the layers run from 28 down to 13 in steps of 3,
  // and the names start with the third.
  for (int i = 0; i < std::ssize(Names); ++i) {
    auto row = make<TowerRankPlayer>();
    row->playerId = 200000 + type * 10 + i;
    row->name = Names[(i + type * 2) % std::size(Names)];
    row->level = 9 + type * 30 - i * 2;
    row->maxLayers = 20 + type * 8 - i * 3;
    row->maxStars = row->maxLayers * 7;
    rows->push(row);
  }
  const PlayerTower& own = *request.player.state<Run>().record;
  return list(0, rows, 0, own.estimateRank);
}

Ref<List> swop(Request& request) {
  const Ref<TowerSwopConfig> row = rowOf<TowerSwopConfig>(request[0]);
  const int count = request.integer(1);
  auto& all = request.player.state<Run>().record->swopInfo;
  const auto known = std::ranges::find(all, row->id, &TowerSwopInfo::swopId);
  const bool isFirst = known == all.end();
  const Ref<TowerSwopInfo> bought = isFirst ? make<TowerSwopInfo>() : *known;
  // A limit of 0 means no limit. With a limit of 10 and 8 bought, 2 more are allowed and 3 are
  // not.
  const auto allows = [=](int limit, int used) { return limit == 0 || used + count <= limit; };
  require(count > 0 && allows(row->totalAmount, bought->totalAmount) &&
              allows(row->dailyAmount, bought->amount),
          SoldOut);
  const Ref<ChangeVO> paid = request.player.pay(bundleOf(row->costGoods, count));
  // A first purchase is recorded after the payment, so a refused one leaves no entry behind.
  if (isFirst) all.emplace_back(bought)->swopId = row->id;
  return list(0, bought->amount += count, bought->totalAmount += count,
              request.player.give(bundleOf(row->goods, count)), paid);
}

void setUp(Player& player) {
  if (!player.isVeteran) return;
  PlayerTower& record = *player.state<Run>().record;
  record.maxLayer = 12;
  record.maxStars = 64;
  record.estimateRank = 9;
  player.attributes[Keys::TOWER_SCORE] = 520;
}

// Ends a run under way. Challenges are cleared separately, as reset spares them; totalAount of the
// purchases goes on counting.
void newDay(Player& player) {
  Run& run = player.state<Run>();
  reset(run);
  run.record->challenges = 0;
  for (const Ref<TowerSwopInfo>& bought : run.record->swopInfo) bought->amount = 0;
}

/// An answer of one field, which is read from the run.
template <class Read>
Answer telling(Read read) {
  // Copies `read` into the answer, which is called long after this function has returned.
  return [=](Request& request) { return list(0, read(request.player.state<Run>())); };
}

}  // namespace tower

Feature towerAnswers() {
  using tower::Run, tower::telling;
  return {.answers =
              {
                  {TowerCmd::GET_TOWER_INFO, telling([](const Run& run) { return run.record; })},
                  {TowerCmd::ENTER_TOWER, tower::enter},
                  {TowerCmd::LIST_TARGET,
                   telling([](const Run& run) { return listOf(tower::teamsOf(run)); })},
                  {TowerCmd::CHALLENGE_TOWER, tower::challenge},
                  {TowerCmd::SELECT_TEMP_ATTRIBUTE, tower::chooseBonus},
                  {TowerCmd::LIST_RANK, tower::board},
                  {TowerCmd::LIST_TEMP_ATTRIBUTE, telling(tower::bonusesOf)},
                  {TowerCmd::REVIVE, tower::revive},
                  {TowerCmd::RESET_CHANENGE,
                   [](Request& request) {
                     tower::reset(request.player.state<Run>());
                     return list(0);
                   }},
                  {TowerCmd::TOWER_SWOP_GOODS, tower::swop},
              },
          .hooks = {{"tower-lose",
                     [](Request& request) { request.player.state<Run>().losesNext = true; }},
                    {"tower-layer",
                     [](Request& request) {
                       Run& run = request.player.state<Run>();
                       // Begins a run without using up a challenge, and sets the type from the
                       // player's level as no enter request names one.
                       run.hasBegun = true;
                       run.record->type = TowerUtil::getTypeByLv(request.player.level());
                       run.record->layer = request.integer(0);
                     }}},
          .setUp = tower::setUp,
          .newDay = tower::newDay};
}

}  // namespace server
