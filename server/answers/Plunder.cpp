/*
 * Lets the player rob a fixed set of holders for a chip, and extend a shield for gold or an item.
 * The same holders are listed whichever chip is asked for. A robbery runs through checks, stamina,
 * fight and spoils in that order. The end of the shield is what is kept in the player's state;
 * robbing a holder of type PLAYER resets it.
 */
#include "game/state/goods/GoodsConfigs.h"
#include "game/state/plunder/RobModel.h"
#include "net/commands/RobCmd.h"
#include "server/Draw.h"
#include "server/answers/Answers.h"
#include "server/fights/Fight.h"

namespace server {
namespace plunder {

constexpr int OwnedAlready = -301;

/// Whoever is beaten yields the chip from an ordinary chance on. Against the least likely one the
/// stronger wins, the others always lose.
struct Holder {
  int type;
  double id;
  const char* name;
  int level, rate;
  // Ids of monsters for a ROBOT and of roles for a PLAYER; fight picks the matching way to build
  // the troop.
  std::vector<int> heroes;
};
const Holder Holders[] = {
    {RobType::PLAYER, 160001, "燕归来", 44, RateType::LOWER_RATE, {401, 303, 302, 205, 204}},
    {RobType::ROBOT, 3, "江湖散人", 12, RateType::SKY_HIGH_RATE, {10006, 10007, 10005, 10003}},
    {RobType::PLAYER, 160002, "独孤客", 66, RateType::VERY_LOW_RATE, {501, 403, 402, 405, 404}},
    {RobType::ROBOT, 2, "渡口帮众", 10, RateType::HIGH_RATE, {10003, 10004, 10001}},
    {RobType::PLAYER, 160003, "花满溪", 37, RateType::ORDINARY_RATE, {304, 301, 206, 207}},
};

struct Plunder {
  double shieldEnd = 0;
};

Ref<List> listTargets(Request& request) {
  rowOf<TreasureChipConfig>(request[0]);
  auto targets = make<List>();
  for (const Holder& holder : Holders) {
    auto target = make<RobTarget>();
    target->type = holder.type;
    target->id = holder.id;
    target->name = holder.name;
    target->level = holder.level;
    target->rateType = holder.rate;
    target->heros = holder.heroes;
    targets->push(target);
  }
  return list(0, targets);
}

Ref<FightReport> fight(const Player& player, const Holder& holder) {
  const Troop troop = holder.type == RobType::ROBOT ? troopOfMonsters(holder.heroes, holder.level)
                                                    : troopOfRoles(holder.heroes, holder.level);
  // Left empty, it leaves the outcome to fightOut. A rate above VERY_LOW_RATE settles it as a win,
  // which relies on the order of the RateType values.
  std::optional<bool> win;
  if (holder.rate > RateType::VERY_LOW_RATE) win = true;
  return fightOut(troopOf(player), troop, {.win = win});
}

Ref<List> rob(Request& request) {
  Player& player = request.player;
  const Holder* holder = std::ranges::find(Holders, request[1].number(), &Holder::id);
  const Goods chip{ItemType::TREASURE_CHIP, rowOf<TreasureChipConfig>(request[2])->id};
  // An unknown id makes the search end one past the last holder, so this must come before holder
  // is first read. It and the next check also stand before the payment, so that a refused robbery
  // costs no stamina.
  require(holder != std::end(Holders));
  require(player.count(chip.type, chip.id) == 0, OwnedAlready);
  const int stamina = constant(ConstantType::ROB_NAILI);
  player.pay(Keys::NAI_LI, stamina);
  if (holder->type == RobType::PLAYER) player.state<Plunder>().shieldEnd = 0;

  const Ref<FightReport> report = fight(player, *holder);
  payForFight(player, report->win, stamina);
  // A win alone doesn't bring the chip: the rate has to be ORDINARY_RATE or above as well.
  // Otherwise an empty bundle is given, so that the answer still has its list of chips.
  const bool yields = report->win && holder->rate >= RateType::ORDINARY_RATE;
  const Ref<RewardsVO> won = player.give(yields ? Bundle{chip} : Bundle{});
  const Bundle cards{money(Keys::SILVER, 3000), money(Keys::GOLDEN, 10), item(2001, 2)};
  // The draw of a card belongs to a win, whether or not the chip was yielded. After a defeat an
  // empty LettoryVO fills its place in the answer.
  const auto draw = report->win ? drawOf(player, cards) : make<LettoryVO>();
  return list(0, listOf(won->treasureChips), totalsAfterFight(player), report, draw);
}

double prolongShield(Request& request) {
  double& end = request.player.state<Plunder>().shieldEnd;
  // A shield still up is extended from its end, one that is over from now. With an AVOID_TIME of
  // 3600, a shield with 10 minutes left gets 70. The end is held by reference, so the assignment
  // stores it too.
  return end = std::max(end, request.now()) + constant(ConstantType::AVOID_TIME) * Second;
}

Ref<List> shieldForGold(Request& request) {
  // Paid in a statement of its own, so that the shield is prolonged after the payment.
  const int gold = request.player.pay(Keys::GOLDEN, constant(ConstantType::AVOID_GOLD));
  return list(0, prolongShield(request), gold);
}

Ref<List> shieldForItem(Request& request) {
  const Ref<ChangeVO> paid = request.player.pay({item(constant(ConstantType::AVOID_COST_ITEM_ID))});
  return list(0, prolongShield(request), paid->userItemList.at(0));
}

}  // namespace plunder

Feature plunderAnswers() {
  return {.answers = {
              {RobCmd::GET_ROB_INFO,
               [](Request& request) {
                 return list(0, request.player.state<plunder::Plunder>().shieldEnd);
               }},
              {RobCmd::LIST_ROB_TARGETS, plunder::listTargets},
              {RobCmd::ROB, plunder::rob},
              {RobCmd::AVOID_ROB_USE_GOLD, plunder::shieldForGold},
              {RobCmd::AVOID_ROB_USE_ITEM, plunder::shieldForItem},
          }};
}

}  // namespace server
