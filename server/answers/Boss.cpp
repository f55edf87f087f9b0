/*
 * Plays a daily boss fight for each player, with all its state in Fight. The boss can be hurt only
 * inside its opening hours and while it has hit points; livingFight() guards the commands that
 * need this. An attack passes through payForAttack() and strike(), then takes its damage from the
 * boss and adds it to the player's record. The rivals are a fixed table: it supplies the ranking
 * and the reported hits, but the damage listed for them never grows. A new day replaces the whole
 * Fight.
 */
#include "core/utilities/Split.h"
#include "game/state/activities/ActivityConfigs.h"
#include "game/state/activities/ActivityTypes.h"
#include "net/commands/ActivityCmd.h"
#include "server/Alliances.h"
#include "server/answers/Answers.h"
#include "server/fights/Fight.h"

namespace server {
namespace boss {

// Results given to require(), so that the client learns why it was refused.
enum Code { Dead = -311, Reviving = -314 };
using Status = PlayerBossStatusType;

struct Rival {
  const char* name;
  const char* alliance;
  int damage;
};

// Must stay sorted by falling damage: standings() lists it as it is and inserts the player at the
// place that rankOf() counts.
constexpr Rival Rivals[] = {
    {Players::TAKEN_NAME, "凌霄阁", 186420},
    {"一蓑烟雨", "凌霄阁", 152306},
    {"醉卧松云", "听雨楼", 120875},
    {"晚来风急", "听雨楼", 96112},
    {"青衫客", "", 74930},
    {"月下独酌", "逍遥谷", 58204},
    {"白马啸西风", "逍遥谷", 41577},
    {"南柯一梦", "", 30268},
    {"小楼听雪", "凌霄阁", 18843},
    {"江湖夜雨", "", 9051},
};

/// One day's fight. Every player has a boss of their own, which the rivals have only scratched.
struct Fight {
  Ref<PlayerBoss> record = make<PlayerBoss>();
  int hp = row()->initHp;
  int paidAttacks = 0, inspires = 0, attacks = 0;

  // The rivals' damage, 788586 in all, is already gone when the fight begins, so initHp has to be
  // larger than that. A revival time of 0 lets the first attack go ahead without a wait.
  Fight() {
    record->revivalTime = record->silverInspireTime = 0;
    for (const Rival& rival : Rivals) hp -= rival.damage;
  }
  static Ref<BossConfig> row() { return rowOf<BossConfig>(ActivityType::ACTIVITY_BOSS_ID); }
  bool has(int flag) const { return BitUtil::getNumberByIndex(record->status, flag); }
  void set(int flag, bool on) {
    record->status = BitUtil::updateNumberByIndex(record->status, flag, on);
  }
};

// The opening time is an hour, a minute and a length in minutes: 20, 30 and 15 would mean from
// 20:30 until just before 20:45. Outside it the answer is 0, whatever the boss has left.
int hpNow(const Request& request) {
  const std::vector<int> window = splitIntegers(Fight::row()->openTime);
  const double start =
      request.players.clock.midnight() + window.at(0) * Hour + window.at(1) * Minute;
  const bool isOpen = request.now() >= start && request.now() < start + window.at(2) * Minute;
  return isOpen ? request.player.state<Fight>().hp : 0;
}

// Refuses with Dead both when the boss is beaten and when it is closed, since hpNow() gives 0 for
// the latter.
Fight& livingFight(Request& request) {
  require(hpNow(request) > 0, Dead);
  return request.player.state<Fight>();
}

Goods charm(int count) {
  const std::vector<int> goods = splitIntegers(Fight::row()->initReward);
  return {goods.at(0), goods.at(1), count};
}

// Counts the rivals with at least this damage, so the player stands behind on a tie. With 100000,
// three are ahead and the rank is 4. No damage means rank 0, which is no place in the list.
int rankOf(int damage) {
  const auto isAhead = [damage](const Rival& rival) { return rival.damage >= damage; };
  return damage > 0 ? 1 + static_cast<int>(std::ranges::count_if(Rivals, isAhead)) : 0;
}

/// By rank, and the player's own entry once more at the end.
std::vector<Ref<BossRankPlayer>> standings(Request& request) {
  std::vector<Ref<BossRankPlayer>> entries;
  double id = request.players.rival().id;
  int level = request.players.rival().level();
  for (const Rival& rival : Rivals) {
    const auto& entry = entries.emplace_back(make<BossRankPlayer>());
    // Ids go up by 1000 and levels down by 1 from one rival to the next, starting from those of
    // players.rival().
    entry->playerId = std::exchange(id, id + 1000);
    entry->name = rival.name;
    entry->level = level--;
    entry->totalDamage = rival.damage;
    entry->allianceName = rival.alliance;
  }
  const auto own = make<BossRankPlayer>();
  own->playerId = request.player.id;
  own->name = request.player.name;
  own->level = request.player.level();
  Alliances& alliances = request.player.state<Alliances>();
  if (alliances.ownId != 0) own->allianceName = alliances.byId(alliances.ownId).name;
  own->totalDamage = request.player.state<Fight>().record->totalDamage;
  // A player without damage is not placed among the rivals and appears only at the end.
  if (const int rank = rankOf(own->totalDamage)) entries.insert(entries.begin() + rank - 1, own);
  // Has to run before own is added again. Both places hold the same object, so numbering the last
  // one too would turn a rank of 4 into 12.
  for (int index = 0; index < std::ssize(entries); ++index) entries[index]->rank = index + 1;
  entries.push_back(own);
  return entries;
}

Ref<List> previous(Request& request) {
  const auto entries = standings(request);
  const Ref<List> best = list();
  // The ten rivals guarantee that there are three entries to read. Names are escaped because the
  // lines are markup.
  for (int place = 0; place < 3; ++place) {
    best->push(StringUtil::escapeHTML(entries[place]->name) + "　伤害 <font color='#FBE9B7'>" +
               std::to_string(entries[place]->totalDamage) + "</font>");
  }
  const bool killed = request.player.state<Fight>().hp <= 0;
  return list(0, Fight::row()->initLevel, best,
              StringUtil::escapeHTML(killed ? request.player.name : Rivals[3].name));
}

Ref<List> info(Request& request) {
  const Fight& fight = request.player.state<Fight>();
  // Sends hpNow() and not the stored hit points, so that a closed boss shows as 0.
  return list(0, fight.record, Fight::row()->initLevel, Fight::row()->initHp, hpNow(request),
              fight.paidAttacks);
}

Ref<List> initialReward(Request& request) {
  Fight& fight = request.player.state<Fight>();
  // The flag lives in the fight's record, so the gift can be had once until newDay() makes a new
  // Fight.
  require(!fight.has(Status::GET_ITEM));
  fight.set(Status::GET_ITEM, true);
  return list(0, request.player.give({charm(3)}));
}

Ref<List> autoUse(Request& request) {
  livingFight(request).set(Status::AUTO_USE_ITEM, request[0].flag());
  return list(0);
}

Ref<List> autoAttack(Request& request) {
  Fight& fight = request.player.state<Fight>();
  // Paid for once in a fight: the recharge flag makes later switching free. It is set after the
  // payment, so a refused one doesn't count as paid.
  const int price = fight.has(Status::AUTO_ATTACK_RECHARGE) ? 0 : Fight::row()->autoCostGold;
  const int gold = request.player.pay(Keys::GOLDEN, price);
  fight.set(Status::AUTO_ATTACK_RECHARGE, true);
  fight.set(Status::AUTO_ATTACK, request[0].flag());
  return list(0, gold);
}

/// The player wins only against a boss that is all but dead.
Ref<FightReport> strike(const Player& player, const Fight& fight, double might) {
  Troop heroes = troopOf(player),
        monster = troopOfMonsters({0, Fight::row()->monsterId}, Fight::row()->initLevel);
  int attack = 0;
  for (Fighter& hero : heroes)
    attack += hero.totals.attack = static_cast<int>(hero.totals.attack * might);
  monster.front().totals.hp = Fight::row()->initHp;
  monster.front().lostHp = Fight::row()->initHp - fight.hp;
  return fightOut(heroes, monster,
                  {.background = Fight::row()->background, .win = fight.hp < 10 * attack});
}

/// With gold at any time, else only once the wait is over. Tells which it was.
bool payForAttack(Request& request, Fight& fight) {
  if (request.integer(0) != AttackBossType::ATTACK) {
    // Allows a second of grace, so that a client whose countdown ends slightly early isn't
    // refused.
    require(request.now() + Second >= fight.record->revivalTime, Reviving);
    return false;
  }
  request.player.pay(Keys::GOLDEN,
                     ExpressionUtil::expression(ExpressionUtil::BOSS_REVIVE, fight.paidAttacks));
  // Raised after paying, because the price is worked out from the number of attacks paid so far.
  ++fight.paidAttacks;
  return true;
}

Ref<List> attack(Request& request) {
  Player& player = request.player;
  Fight& fight = livingFight(request);
  PlayerBoss& record = *fight.record;
  const bool isPaid = payForAttack(request, fight);
  // The charm is used only if the player has switched it on and still owns one. Otherwise an empty
  // bundle is paid, so that there is a change to list in the answer either way.
  const bool charmed =
      fight.has(Status::AUTO_USE_ITEM) && player.count(charm(1).type, charm(1).id) > 0;
  const Ref<ChangeVO> used = player.pay(charmed ? Bundle{charm(1)} : Bundle());
  // addAttack counts in ten-thousandths: 2000 together with a charm gives 1.2 * 1.5 = 1.8 times
  // the attack.
  const auto report = strike(player, fight, (1 + record.addAttack / 10000.0) * (charmed ? 1.5 : 1));

  // A win takes all that is left. Any other fight leaves at least 1 hit point, so the boss can't
  // die in a fight reported as lost.
  const int damage = report->win ? fight.hp : std::min(report->attackTotalDamage, fight.hp - 1);
  const int silver = damage / 10;
  const int prestige = Fight::row()->addPrestige + (report->win ? Fight::row()->koAddPrestige : 0);
  // Every third attack of the day is lucky and finds extra silver. That silver is given to the
  // player but not counted in totalSilver.
  const bool isLucky = ++fight.attacks % 3 == 0;
  constexpr int LuckFormula = 28;
  const int found = isLucky ? ExpressionUtil::expression(LuckFormula, player.level()) : 0;
  player.give({money(Keys::SILVER, silver + found), money(Keys::PRESTIGE, prestige)});
  fight.hp -= damage;
  // Adds the damage first and ranks the new total.
  record.rank = rankOf(record.totalDamage += damage);
  record.totalSilver += silver;
  record.totalPrestige += prestige;
  const int wait =
      ExpressionUtil::expression(ExpressionUtil::BOSS_REVIVE_TIME, ++record.revivalAmount);
  // A paid attack leaves the earlier wait as it was. It still raises revivalAmount, from which
  // later waits are worked out.
  if (!isPaid) record.revivalTime = request.now() + wait * Second;
  return list(0, player.value(Keys::GOLDEN), player.value(Keys::SILVER),
              player.value(Keys::PRESTIGE), record.totalDamage, record.totalPrestige,
              record.totalSilver, report, listOf(used->userItemList), record.rank,
              fight.paidAttacks, isLucky ? 1 : 0);
}

/// Every second one works, beginning with the first.
int inspire(Fight& fight) {
  // Gold and silver share this count: after gold, silver and gold again, the first and third have
  // raised the attack. The price is paid in each case.
  if (fight.inspires++ % 2 == 0) fight.record->addAttack += Fight::row()->inspireAddAttack;
  return fight.record->addAttack;
}

Ref<List> inspireByGold(Request& request) {
  Fight& fight = livingFight(request);
  // The price rises with each use of gold alone: at a cost of 10 and an addition of 5, the third
  // costs 20.
  const int price = Fight::row()->inspireCostGold +
                    fight.record->inspireUseGolds * Fight::row()->inspireCostGoldAdd;
  const int gold = request.player.pay(Keys::GOLDEN, price);
  ++fight.record->inspireUseGolds;
  return list(0, inspire(fight), gold);
}

Ref<List> inspireBySilver(Request& request) {
  Fight& fight = livingFight(request);
  const int silver = request.player.pay(Keys::SILVER, Fight::row()->inspireCostSilver);
  fight.record->silverInspireTime = request.now() + Fight::row()->inspireCoolTime * Second;
  return list(0, inspire(fight), silver, fight.record->silverInspireTime);
}

Ref<List> ranking(Request& request) {
  return list(0, listOf(standings(request)));
}

Ref<List> liveRanking(Request& request) {
  const Ref<List> lines = list();
  // The player's second entry at the end of standings() comes along here as well.
  for (const auto& entry : standings(request)) {
    const auto line = make<DamageRankInfo>();
    line->playerName = entry->name;
    line->damage = entry->totalDamage;
    line->rank = entry->rank;
    lines->push(line);
  }
  return list(0, lines);
}

/// What the others do to the boss counts, but a tenth of it is left to the player.
Ref<List> feed(Request& request) {
  constexpr int Lines = 6, Morale = 3;
  Fight& fight = livingFight(request);
  // The lower bound is a tenth of the full hit points, or what is left if that is already less. At
  // 1000000 in full and 150000 left, hits of 60000 stop at 100000; at 80000 left they change
  // nothing.
  const int leastLeft = std::min(fight.hp, Fight::row()->initHp / 10);
  const Ref<List> hits = list();
  for (int line = 0; line < Lines; ++line) {
    const Rival& rival = Rivals[static_cast<std::size_t>(randomNumber() * std::size(Rivals))];
    const auto hit = make<BossDamageInfo>();
    hit->playerName = rival.name;
    // Between a twentieth and a tenth of the rival's listed damage, so 9321 up to 18641 for the
    // first one. The hit is reported in full even where the bound cuts its effect.
    hit->damage = static_cast<int>(rival.damage * (1 + randomNumber()) / 20);
    hits->push(hit);
    fight.hp = std::max(fight.hp - hit->damage, leastLeft);
  }
  return list(0, fight.hp, fight.record->rank, fight.record->allianceMorale = Morale, hits);
}

}  // namespace boss

Feature bossAnswers() {
  return {
      .answers = {{ActivityCmd::LOAD_PRE_BOSS_INFO, boss::previous},
                  {ActivityCmd::LOAD_BOSS_INFO, boss::info},
                  {ActivityCmd::RECEIVE_INIT_REWARD, boss::initialReward},
                  {ActivityCmd::UPDATE_AUTO_USE_ITEM, boss::autoUse},
                  {ActivityCmd::ATTACK_BOSS, boss::attack},
                  {ActivityCmd::INSPIRE_GOLD, boss::inspireByGold},
                  {ActivityCmd::INSPIRE_BY_SIVLER, boss::inspireBySilver},
                  {ActivityCmd::LIST_RANK, boss::ranking},
                  {ActivityCmd::GET_DAMAGE_LIST, boss::feed},
                  {ActivityCmd::GET_DAMAGE_RANK_LIST, boss::liveRanking},
                  {ActivityCmd::UPDATE_AUTO_ATTACK, boss::autoAttack}},
      .hooks = {{"boss-hp",
                 [](Request& request) {
                   // Sets the stored hit points only; outside the opening hours hpNow() still
                   // gives 0.
                   request.player.state<boss::Fight>().hp = request.integer(0);
                 }}},
      .newDay = [](Player& player) { player.state<boss::Fight>() = boss::Fight(); },
  };
}

}  // namespace server
