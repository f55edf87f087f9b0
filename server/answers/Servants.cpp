/*
 * Keeps the player's town: servants won in fights, what they yield, and a master the player can
 * revolt against. Conquering adds a servant, an order collects a yield and may cost the servant,
 * and a revolt or a call for help leads to a fight with a master. The Town in the player's state
 * holds all this, and answers about it fetch it through townOf, which first drops what has
 * expired. Opponents come from the table of Acquaintances, and the hooks set up situations that
 * would otherwise be left to chance.
 */
#include "game/state/estate/DongfuConfigs.h"
#include "game/state/estate/DongfuConstant.h"
#include "net/commands/DongfuCmd.h"
#include "records/Estate.h"
#include "server/Acquaintances.h"
#include "server/Draw.h"
#include "server/answers/Answers.h"
#include "server/fights/Fight.h"

namespace server {
namespace servants {

constexpr int NoConquestLeft = -351, TownFull = -352, Resting = -353, NoRevoltLeft = -354,
              NoMaster = -355;
// Sent as the templateId of a log line; the later ones follow as 12, 13 and 14.
enum Line : int { Took = 11, Lost, Taken, Freed };

// Of the acquaintances
constexpr int Tyrant = 1, VeteransServant = 8;
constexpr int Candidates[] = {10, VeteransServant, 4, 5, 6, 7};  ///< offered in turn

Ref<ServantVO> neighbour(int index) {
  const Acquaintance& one = Acquaintances[index];
  auto player = make<ServantVO>();
  player->playerId = FirstAcquaintanceId + index;
  player->name = one.name;
  player->level = one.level;
  player->baseId = one.icon;
  player->fightCapcity = one.power();
  return player;
}

Ref<ServantVO> neighbourOf(const Value& id) {
  const double index = id.number() - FirstAcquaintanceId;
  // Checked while still a double, as the cast to int is undefined for numbers out of its range.
  require(index >= 0 && index < Everybody);
  return neighbour(static_cast<int>(index));
}

struct Town {
  std::vector<Ref<CellMemberVo>> cells;
  std::vector<Ref<DongfuRecord>> log;
  Ref<ServantVO> master;
  double arrestTime = 0;
  int firstCandidate = 0;
  int conquests = 0, revolts = 0, darts = 0, arrows = 0;
  bool nextRuns = false;  ///< as a walk wants it

  Ref<CellMemberVo> servant(double id) const {
    // Null means that nobody with this id serves here; conquer and candidates use that as a test
    // for membership.
    const auto found = std::ranges::find(cells, id, &CellMemberVo::playerId);
    return found == cells.end() ? nullptr : *found;
  }

  void note(Line kind, double time, const std::string& name) {
    auto line = make<DongfuRecord>();
    line->templateId = kind;
    line->info = numberToText(std::floor(time)) + "_" + name;
    // Put in front, so the log runs from the newest line to the oldest.
    log.insert(log.begin(), line);
  }

  void take(const ServantVO& beaten, double time) {
    auto member = make<CellMemberVo>();
    member->playerId = beaten.playerId;
    member->name = beaten.name;
    member->level = beaten.level;
    member->baseId = beaten.baseId;
    member->beInTime = time;
    // With 0 the cooldown is long over, so a new servant can be given an order at once.
    member->bleedTime = 0;
    cells.push_back(member);
    note(Took, time, beaten.name);
  }

  Ref<List> candidates() const {
    auto found = make<List>();
    // Starts at firstCandidate and goes round the list, passing over those who serve already. The
    // loop ends when enough are found, so Candidates must keep more names than can be serving at
    // one time; with too few left, the same one would be offered twice.
    for (int i = firstCandidate; found->items.size() < DongfuConstant::MAX_SERVANT_COUNT; ++i) {
      const Ref<ServantVO> one = neighbour(Candidates[i % std::size(Candidates)]);
      if (!servant(one->playerId)) found->push(one);
    }
    return found;
  }
};

/// The player's town, without those whose time is over.
Town& townOf(Request& request) {
  Town& town = request.player.state<Town>();
  // Whoever was taken at this moment or earlier is released. If the limit were 24 hours, a servant
  // taken at 10:00 would be gone at 10:00 the next day. This happens at the next request, without
  // a line in the log.
  const double since = request.now() - constant(ConstantType::UNDERTOWN_AUTO_RELEASE) * Hour;
  std::erase_if(town.cells, [&](const auto& member) { return member->beInTime <= since; });
  if (town.arrestTime <= since) town.master = nullptr;
  return town;
}

Ref<List> showTown(Request& request) {
  const Town& town = townOf(request);
  // The master's place in the answer is filled even without one: a playerId of 0 then means
  // nobody.
  const auto nobody = make<ServantVO>();
  nobody->playerId = 0;
  return list(0, town.candidates(), listOf(town.cells), town.master ? town.master : nobody,
              town.arrestTime, town.conquests, town.revolts, town.darts, town.arrows,
              listOf(town.log));
}

Ref<List> otherCandidates(Request& request) {
  Town& town = townOf(request);
  // Grows without wrapping, since candidates takes the remainder. If 3 are offered at a time, the
  // start goes from 0 to 3 and then to 6, which is the first of the six again.
  town.firstCandidate += DongfuConstant::MAX_SERVANT_COUNT;
  return list(0, town.candidates());
}

/// The stronger one wins, but whoever is no higher than the player loses for certain.
Ref<FightReport> fight(const Player& player, const ServantVO& other, std::optional<bool> win = {}) {
  // An outcome given by the caller stands. Against a higher level it stays empty and fightOut
  // decides.
  if (!win && other.level <= player.level()) win = true;
  return fightOut(troopOf(player), troopOfRoles({204, other.baseId, 207}, other.level),
                  {.win = win});
}

Ref<List> conquer(Request& request) {
  Town& town = townOf(request);
  const Ref<ServantVO> target = neighbourOf(request[0]);
  // The checks come before the payment, so a refused attempt costs neither stamina nor one of the
  // day's conquests.
  require(!town.servant(target->playerId));
  require(town.conquests < constant(ConstantType::MAX_CONQUER_TIMES), NoConquestLeft);
  require(town.cells.size() < DongfuConstant::MAX_SERVANT_COUNT, TownFull);
  const int stamina = request.player.pay(Keys::NAI_LI, constant(ConstantType::ROB_NAILI));
  // Counts attempts, so a lost fight uses one up as well.
  ++town.conquests;
  const Ref<FightReport> report = fight(request.player, *target);
  if (report->win) town.take(*target, request.now());
  return list(0, stamina, report);
}

/// Gives the attribute that has grown.
Ref<AttributeVO> collectYield(Request& request, const CellMemberVo& servant, int kind) {
  // kind is the index into the three yields below, so it has to be checked first.
  require(kind >= ServeType::PERFORMERS && kind < ServeType::COME_OUT);
  require(request.now() >= servant.bleedTime + constant(ConstantType::PUNISH_CD) * Second, Resting);
  const Ref<TreeConfig> row = rowOf<TreeConfig>(servant.level);
  Goods yield = std::array{money(Keys::SILVER, row->silver), money(Keys::LING_QI, row->lingQi),
                           money(Keys::XIAN_HUN, row->xianHun)}[kind];
  // A master leaves the player just a share: 500 at 60 of 100 becomes 300. The town is read
  // directly here because order has already been through townOf.
  if (request.player.state<Town>().master)
    yield.num =
        yield.num * constant(ConstantType::PUNISH_REWARD_PRESENT) / DongfuConstant::PUNISH_PERSENT;
  request.player.give({yield});
  return request.player.attribute(yield.id);
}

Ref<List> order(Request& request) {
  Town& town = townOf(request);
  // Held in a Ref of its own, because the name is still needed for the log after the servant is
  // erased from the cells.
  const Ref<CellMemberVo> servant = town.servant(request[0].number());
  require(servant != nullptr);
  auto totals = make<List>();
  bool leaves = request.integer(1) == ServeType::COME_OUT;
  // Sending a servant away skips the yield and with it the cooldown, so it works while the servant
  // is resting.
  if (!leaves) {
    totals->push(collectYield(request, *servant, request.integer(1)));
    // The rate is in percent: at 20, a random 0.15 makes 15 and the servant runs. bleedNums is
    // raised after it is read, so the rate is based on the orders before this one.
    leaves = randomNumber() * 100 <
             ExpressionUtil::expression(ExpressionUtil::PUNISH_RUN_RATE, servant->bleedNums++);
    // The exchange runs even if chance has already made the servant leave, so the flag lasts for
    // one order.
    leaves |= std::exchange(town.nextRuns, false);
    servant->bleedTime = request.now();
  }
  if (leaves) {
    std::erase(town.cells, servant);
    town.note(Lost, request.now(), servant->name);
  }
  return list(0, totals, leaves, request.now());
}

/// The stamina is paid already.
Ref<List> fightMaster(Player& player, const ServantVO& master, std::optional<bool> win = {}) {
  const Ref<FightReport> report = fight(player, master, win);
  payForFight(player, report->win, constant(ConstantType::ROB_NAILI));
  const Bundle cards{money(Keys::SILVER, 5000), money(Keys::GOLDEN, 10), item(2001, 2)};
  // A defeat gives no draw; an empty LettoryVO keeps the answer in the same shape.
  const auto draw = report->win ? drawOf(player, cards) : make<LettoryVO>();
  return list(0, totalsAfterFight(player), report, draw);
}

/// It is won with any weapon, and lost with bare hands.
Ref<List> revolt(Request& request) {
  Town& town = townOf(request);
  // A copy of the Ref, as a won revolt clears town.master while the log and the fight still need
  // the master.
  const Ref<ServantVO> master = town.master;
  const int darts = request.integer(0), arrows = request.integer(1);
  require(master != nullptr, NoMaster);
  require(town.revolts < constant(ConstantType::REVOLT_TIMES), NoRevoltLeft);
  request.player.pay(
      {money(Keys::GOLDEN, (darts + arrows) * constant(ConstantType::REVOLT_RELEASE)),
       money(Keys::NAI_LI, constant(ConstantType::ROB_NAILI))});
  ++town.revolts;
  town.darts += darts;
  town.arrows += arrows;
  // Decided by the weapons before the fight, so the town can be changed first and the report is
  // made to fit.
  const bool wins = darts + arrows > 0;
  if (wins) {
    town.master = nullptr;
    town.note(Freed, request.now(), master->name);
  }
  return fightMaster(request.player, *master, wins);
}

Ref<ServantVO> masterOfFriend(const ServantVO& caller) {
  // The first OldFriends acquaintances are the friends and the next as many their masters. With 4
  // friends, friend 1 has acquaintance 5 as master. The remainder also maps the id of a non-friend
  // onto one of these masters, so the table needs at least twice OldFriends entries.
  return neighbour(OldFriends +
                   static_cast<int>(caller.playerId - FirstAcquaintanceId) % OldFriends);
}

Ref<List> helpFriend(Request& request) {
  const Ref<ServantVO> master = masterOfFriend(*neighbourOf(request[0]));
  request.player.pay(Keys::NAI_LI, constant(ConstantType::ROB_NAILI));
  // No outcome is given, so the levels decide, unlike in a revolt.
  return fightMaster(request.player, *master);
}

Ref<List> listFriends(Request& request) {
  auto fighters = make<List>();
  // The condition fails at once for a player who is no veteran, and the list stays empty.
  for (int i = 0; request.player.isVeteran && i < OldFriends; ++i) {
    const Ref<ServantVO> one = neighbour(i);
    auto fighter = make<FriendFighter>();
    fighter->playerId = one->playerId;
    fighter->name = one->name;
    fighter->fightCapcity = one->fightCapcity;
    fighters->push(fighter);
  }
  return list(0, fighters);
}

void enslave(Request& request) {
  Town& town = request.player.state<Town>();
  town.master = neighbour(Tyrant);
  // Needed along with the master: with an old time, townOf would free the player at the next
  // request.
  town.arrestTime = request.now();
  town.note(Taken, request.now(), town.master->name);
}

/// "cry-for-help 0": that friend calls.
void cryForHelp(Request& request) {
  // The index is made into an id so that neighbourOf checks its range.
  const Ref<ServantVO> caller = neighbourOf(FirstAcquaintanceId + request.integer(0));
  const Ref<ServantVO> master = masterOfFriend(*caller);
  request.push(DongfuCmd::PUSH_INFO_FOR_HELP,
               list(caller->name, caller->playerId, master->name, master->fightCapcity, 0));
}

void nextServantRuns(Request& request) {
  request.player.state<Town>().nextRuns = true;
}

void setUp(Player& player) {
  if (player.isVeteran)
    player.state<Town>().take(*neighbour(VeteransServant), player.clock.now() - Hour);
}

void newDay(Player& player) {
  Town& town = player.state<Town>();
  // Just the daily counts; servants, master and log live on.
  town.conquests = town.revolts = town.darts = town.arrows = 0;
}

}  // namespace servants

Feature servantAnswers() {
  return {.answers = {{DongfuCmd::GET_UNDERTOWN_INFO, servants::showTown},
                      {DongfuCmd::FRESH_TARGET_ENSLAVE, servants::otherCandidates},
                      {DongfuCmd::ENSLAVE_TARGET, servants::conquer},
                      {DongfuCmd::LOOK_AFTER_ME, servants::order},
                      {DongfuCmd::REVOLT, servants::revolt},
                      {DongfuCmd::FIGHT_FOR_FRIENDS, servants::helpFriend},
                      {DongfuCmd::SEEK_FRIEND_FIGHTER, servants::listFriends}},
          .hooks = {{"enslave", servants::enslave},
                    {"cry-for-help", servants::cryForHelp},
                    {"next-servant-runs", servants::nextServantRuns}},
          .setUp = servants::setUp,
          .newDay = servants::newDay};
}

}  // namespace server
