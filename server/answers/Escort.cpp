/*
 * Runs the caravan trips: the player's own, and those of a fixed set of travellers who can be
 * robbed. Time moves only when a request comes: `roadOf` sends arrived travellers out again and
 * pays the player's finished trip, so handlers reach the road through it. `start` opens a trip by
 * clearing `isPaid`, and that flag tells the others whether the player is on the road. `newDay`
 * resets the daily counts without touching a running trip.
 */
#include "game/state/escort/EscortUtil.h"
#include "net/commands/EscortCmd.h"
#include "net/commands/UserCmd.h"
#include "server/Acquaintances.h"
#include "server/answers/Answers.h"
#include "server/fights/Fight.h"

namespace server {
namespace escort {

constexpr int NoneLeft = -301, RobbedOut = -302, Gone = -303;

/// The others on the road, who are the player's friends and fill the board too.
struct Traveller {
  const Acquaintance& who;
  int kind, flag, robbeds;
  bool isProtected = false;
};
constexpr Traveller Travellers[] = {
    {Acquaintances[0], 1, 0, 0},
    {Acquaintances[1], 2, EscortFlag::ENEMY, 1},
    {Acquaintances[3], 3, EscortFlag::SPED_UP, 0},
    {Acquaintances[4], 1, 0, 2},
    {Acquaintances[5], 4, 0, 0, true},
    {Acquaintances[2], 2, 0, 0},
    {Acquaintances[9], 3, 0, 1},
};
// Travellers have the ids from 220001 on. The number itself belongs to no traveller and serves as
// the id of a protector.
constexpr double FirstId = 220000;
constexpr double Spacing = 0.125;  // of the road: a little more than a caravan is long

struct Road {
  // Starts with an end time in the past and `isPaid` set, so nothing is paid before the first
  // trip.
  Road(Player&) {
    own->baseId = EscortType::SHA;
    own->endTime = 0;
  }
  Ref<PlayerEscort> own = make<PlayerEscort>();
  std::map<double, Ref<EscortPlayer>> others;
  // False from `start` until the first request after arrival.
  bool isPaid = true;  // the latest trip
};

/// Whoever has arrived sets out again; the player's own arrival is paid.
Road& roadOf(Request& request) {
  Road& road = request.player.state<Road>();
  for (int i = 0; const Traveller& one : Travellers) {
    Ref<EscortPlayer>& caravan = road.others[FirstId + ++i];
    // A caravan still under way is kept as it is, with the robberies it has suffered.
    if (caravan && caravan->endTime > request.now()) continue;
    caravan = make<EscortPlayer>();
    caravan->playerId = FirstId + i;
    caravan->name = one.who.name;
    caravan->level = one.who.level;
    caravan->type = one.kind;
    caravan->flag = one.flag;
    caravan->robbeds = one.robbeds;
    // Staggers the arrivals: the first traveller has the full trip ahead, the third 1 - 2 * 0.125
    // = 0.75 of it and the seventh 0.25. Without this they would all stand on one spot.
    caravan->endTime =
        request.now() + rowOf<EscortConfig>(one.kind)->tripSeconds(one.flag & EscortFlag::SPED_UP) *
                            Second * (1 - (i - 1) * Spacing);
    caravan->protecter = one.isProtected ? FirstId : 0;
    caravan->protecterName = one.isProtected ? "金刀老祖" : "";
    caravan->protecterLevel = one.who.level + 5;
  }
  // The time is tested first, so the flag is only exchanged on arrival and the trip is paid once.
  if (road.own->endTime <= request.now() && !std::exchange(road.isPaid, true)) {
    // Takes the kind that travelled for the pay and puts the next trip back to the lowest start in
    // one step.
    const Ref<EscortConfig> kind =
        rowOf<EscortConfig>(std::exchange(road.own->baseId, EscortType::SHA));
    road.own->score += kind->score;
    request.player.give({money(Keys::SILVER, kind->silver * request.player.level())});
    request.push(UserCmd::PLAYER_ATTRIBUTES, list(list(request.player.attribute(Keys::SILVER))));
  }
  // The board ranks six of the seven travellers 1 to 6, so a player with any score comes seventh;
  // 0 means unranked.
  road.own->rank = road.own->score > 0 ? static_cast<int>(std::size(Travellers)) : 0;
  return road;
}

// Built anew for each request, because the player's caravan is not among `others`.
Ref<EscortPlayer> ownCaravan(const Player& player, const PlayerEscort& own) {
  auto caravan = make<EscortPlayer>();
  caravan->playerId = player.id;
  caravan->name = player.name;
  caravan->level = player.level();
  caravan->type = own.baseId;
  caravan->endTime = own.endTime;
  caravan->flag = own.speed > 0 ? EscortFlag::SPED_UP : 0;
  caravan->protecter = 0;
  return caravan;
}

Ref<List> listCaravans(Request& request) {
  const Road& road = roadOf(request);
  auto caravans = make<List>();
  for (const auto& [id, caravan] : road.others) caravans->push(caravan);
  if (!road.isPaid) caravans->push(ownCaravan(request.player, *road.own));
  return list(0, caravans);
}

Ref<EscortPlayer> caravanOf(Request& request) {
  Road& road = roadOf(request);
  // The player's own id is found only during a trip; afterwards it is refused as `Gone`.
  if (request[0] == request.player.id && !road.isPaid) return ownCaravan(request.player, *road.own);
  require(road.others.contains(request[0].number()), Gone);
  return road.others[request[0].number()];
}

Ref<List> changeKind(Request& request) {
  Road& road = roadOf(request);
  PlayerEscort& own = *road.own;
  // The kind is fixed while a trip runs, since the pay on arrival depends on it.
  require(road.isPaid);
  if (request.integer(0) > 0) {
    require(rowOf<EscortConfig>(request[0])->summon > 0);
    request.player.pay(Keys::GOLDEN, constant(ConstantType::OPEN_ESCORT_BEST_MODE));
    own.baseId = request.integer(0);
  } else {
    request.player.pay(
        Keys::GOLDEN,
        ExpressionUtil::expression(formula::FormulaUtil::ESCORT_REFRESH_COST, own.freshAmount));
    // The first and second refresh move one kind up, the third leaves it, and so on. After `TANG`
    // the remainder is 0 and the kind starts again at 1.
    if (++own.freshAmount % 3 != 0) own.baseId = own.baseId % EscortType::TANG + 1;
  }
  return list(0, request.player.value(Keys::GOLDEN), own.baseId);
}

Ref<List> start(Request& request) {
  Road& road = roadOf(request);
  PlayerEscort& own = *road.own;
  // An unfinished trip and a used-up daily amount give the same refusal.
  require(road.isPaid && own.amount < constant(ConstantType::ESCORT_TIME), NoneLeft);
  const int gold = request.player.pay(
      Keys::GOLDEN, request.integer(1) ? constant(ConstantType::ESCORT_SPEED_UP) : 0);
  own.speed = request.integer(1);
  own.endTime = request.now() + rowOf<EscortConfig>(own.baseId)->tripSeconds(own.speed) * Second;
  ++own.amount;
  road.isPaid = false;
  return list(0, road.own, gold);
}

/// A protected caravan cannot be beaten.
Ref<List> rob(Request& request) {
  const Ref<EscortPlayer> caravan = caravanOf(request);
  PlayerEscort& own = *roadOf(request).own;
  require(caravan->playerId != request.player.id && EscortUtil::isCanRob(*caravan), RobbedOut);
  require(own.robs < constant(ConstantType::ROB_TIME), NoneLeft);
  // Counted before the fight, so a lost robbery uses up an attempt too.
  ++own.robs;
  const Troop guards = troopOfRoles({201, 301, 202, 302, 203, 303}, caravan->level);
  const Ref<FightReport> report =
      fightOut(troopOf(request.player), guards,
               {.win = caravan->protecter > 0 ? std::optional(false) : std::nullopt});
  if (report->win) {
    // Reckoned before `robbeds` rises, as the loot is derived from the caravan's present state.
    const EscortUtil::Loot loot = EscortUtil::lootOf(*caravan, *rowOf<EscortConfig>(caravan->type));
    ++caravan->robbeds;
    own.score += toInt32(loot.score);
    request.player.give({money(Keys::SILVER, toInt32(loot.silver))});
  }
  return list(0, &own, request.player.value(Keys::SILVER), report);
}

template <class T>
Ref<T> entryOf(int index) {
  auto entry = make<T>();
  // Must match the ids given in `roadOf`, or an entry picked from these lists could not be found
  // on the road.
  entry->playerId = FirstId + index + 1;
  entry->name = Travellers[index].who.name;
  entry->level = Travellers[index].who.level;
  entry->fightCapcity = Travellers[index].who.power();
  return entry;
}

Ref<List> board(Request&) {
  auto rows = make<List>();
  for (int i = static_cast<int>(std::size(Travellers)); i-- > 0;) {
    const Ref<EscortRank> row = entryOf<EscortRank>(i);
    // With seven travellers, index 0 gets rank 1 and index 5 rank 6, while index 6 wraps to 0 and
    // has no score. Index 5 scores 1500 - 180 * 5 = 600. The loop runs backwards, so rows are not
    // sent in order of rank.
    row->rank = (i + 1) % static_cast<int>(std::size(Travellers));
    row->score = row->rank > 0 ? 1500 - 180 * i : 0;
    rows->push(row);
  }
  return list(0, rows);
}

/// The first friend always comes along, the others never.
Ref<List> invite(Request& request) {
  const Ref<EscortPlayer> invited = caravanOf(request);
  request.push(EscortCmd::PUSH_ACCEPT_INVITE,
               list(0, invited->playerId == FirstId + 1, invited->playerId, invited->name),
               3 * Second);
  return list(0);
}

Ref<List> answerInvitation(Request& request) {
  PlayerEscort& own = *roadOf(request).own;
  // Declining is possible at any time; only accepting needs and uses up one of the day's
  // protections.
  require(!request[1].flag() || own.protects < constant(ConstantType::PROTECT_TIME), NoneLeft);
  own.protects += request[1].flag();
  return list(0);
}

void beInvited(Request& request) {
  request.push(EscortCmd::PUSH_ESCORT_INVITE,
               list(0, EscortType::KONG, FirstId + 1, Travellers[0].who.name));
}

void newDay(Player& player) {
  PlayerEscort& own = *player.state<Road>().own;
  // Clearing `freshAmount` also brings the refresh price back to its start. The score stays.
  own.amount = own.robs = own.protects = own.freshAmount = 0;
}

}  // namespace escort

Feature escortAnswers() {
  using namespace escort;
  return {.answers =
              {
                  {EscortCmd::LOAD_ESCORT_INFO,
                   [](Request& request) { return list(0, roadOf(request).own); }},
                  {EscortCmd::FRESH_ESCORT_TYPE, changeKind},
                  {EscortCmd::START_ESCORT, start},
                  {EscortCmd::LIST_TARGET, listCaravans},
                  {EscortCmd::VIEW_TARGET,
                   [](Request& request) { return list(0, caravanOf(request)); }},
                  {EscortCmd::ROB, escort::rob},
                  {EscortCmd::LIST_RANK, board},
                  {EscortCmd::LIST_FRIENDS,
                   [](Request&) {
                     // These take an index into `Travellers`, not an id: 5 is the traveller with
                     // id 220006.
                     return list(0, list(entryOf<EscortInvitee>(0), entryOf<EscortInvitee>(1),
                                         entryOf<EscortInvitee>(5)));
                   }},
                  {EscortCmd::INVITE_FRIEND_ESCORT, invite},
                  {EscortCmd::HANDLER_ESCORT_INVITE, answerInvitation},
              },
          .hooks = {{"escort-invitation", beInvited}},
          .newDay = escort::newDay};
}

}  // namespace server
