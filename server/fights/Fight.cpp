/*
 * Plays out a fight whose winner is fixed before the first blow, and returns it as a report.
 * Battle picks skills, targets and damage, while its ReportBuilder keeps the HP and writes each
 * step down, so Battle asks it who is alive. The constructor scales the damage of both sides,
 * run() plays the rounds, and in each round the living fighters act in turn, with team skills in
 * between. Random choices come from one seeded generator, so their order is part of the result.
 */
#include "server/fights/Fight.h"

#include <random>

#include "data/tables/Configs.h"
#include "fight/replay/FightUtil.h"
#include "runtime/devices/Device.h"
#include "server/fights/ReportBuilder.h"

namespace server {
namespace {

using fight::FightConst;
using fight::FightUtil;

/// `SkillConfig::targetType`
enum Aim { FrontOne = 1, FrontRow, AllEnemies, BackOne, SomeEnemies, WeakestFriend, AllFriends };

/// The outcome is settled beforehand: the winners strike hard enough, and their last never falls.
class Battle {
 public:
  Battle(const Troop& attack, const Troop& defense, const FightOptions& options);
  // Uses up the HP and the round counter, so a Battle is good for one run; fightOut() makes a new
  // one each time.
  Ref<FightReport> run();

 private:
  // An action adds 12 to the gauge, so an empty one is full after nine: 8 * 12 is 96, and the
  // ninth is cut to 100.
  static constexpr int FullAnger = 4, FullGauge = 100, GaugeAnAction = 12, BuffRounds = 2;
  static constexpr int PlainSkill = 601, TeamSkills = 900;  // and the element

  // Damage is fixed when the ailment is caught and is taken at the start of each of the victim's
  // next actions until no rounds are left.
  struct Ailment {
    int buffId, damage, rounds;
  };
  // Made on first use of a position, so fighters who join later need no preparation.
  struct Mood {
    int anger = ReportBuilder::STARTING_ANGER;
    std::optional<Ailment> ailment;
  };
  // Leader 0 means that there is no main hero; such a side gathers no gauge and uses no team
  // skill.
  struct Side {
    double might = 1;  // what its damage is multiplied by
    int leader = 0;    // the position of its main hero, who has the team gauge
    int wuxing = 0, gauge = 0;
  };

  void prepare(int troop);
  void playRound();
  void teamSkill(int troop);
  void act(int actor);
  bool needsCure(int healer) const;
  void suffer(int actor);
  void attack(int actor, const SkillConfig& skill);
  void strike(int actor, int target, const SkillConfig& skill, bool mayBeCountered);
  std::vector<int> targetsOf(int actor, const SkillConfig& skill);
  int damage(int actor, int target, const SkillConfig& skill);
  int survivable(int target, double damage) const;
  Ref<RoleConfig> roleAt(int position) const {
    return rowOf<RoleConfig>(_fight.fighter(position).baseId);
  }
  // The fighter's own choice goes before the one in the role's row.
  int angerSkillAt(int position) const {
    const int chosen = _fight.fighter(position).angerSkill;
    return chosen != 0 ? chosen : roleAt(position)->angerId;
  }
  bool isOver() const {
    return _fight.living(1 - _winner).empty() || _fight.living(_winner).empty();
  }
  bool chance(unsigned percent) { return _random() % 100 < percent; }

  ReportBuilder _fight;
  const Troop _aid;
  const int _winner;
  // Raw numbers are used with % instead of the library's distributions, whose results may differ
  // between implementations. One more draw, or a changed order, alters the fight that a seed
  // gives.
  std::mt19937 _random;
  int _round = 0;
  std::array<Side, 2> _sides;
  std::map<int, Mood> _moods;  // by position
};

// A given outcome goes before the comparison of power. The troops are numbered 0 and 1, so that 1
// - troop is the other one.
Battle::Battle(const Troop& attack, const Troop& defense, const FightOptions& options)
    : _fight(attack, defense, options.background),
      _aid(options.aid),
      _winner(options.win.value_or(powerOf(attack) >= powerOf(defense)) ? TroopType::CHLLG
                                                                        : TroopType::DFEN),
      _random(options.seed ? *options.seed
                           : static_cast<std::uint32_t>(randomNumber() * UINT32_MAX)) {
  // Both calls measure the HP before anybody is hit.
  prepare(TroopType::CHLLG);
  prepare(TroopType::DFEN);
}

void Battle::prepare(int troop) {
  constexpr int LastMainHero = 4, Elements = 5;
  constexpr double WinnersTake = 0.45, LosersTake = 0.2;  // of the enemy's HP, a round
  Side& side = _sides[troop];
  // Starts at 1 so that a troop without attack does not divide by zero.
  double attack = 1, enemyHp = 0;
  for (int enemy : _fight.living(1 - troop)) enemyHp += _fight.hp(enemy);
  for (int position : _fight.living(troop)) {
    attack += _fight.fighter(position).totals.attack;
    if (roleAt(position)->img <= LastMainHero) side.leader = position;
  }
  // Winners never get less than 1 and losers never more. With a summed attack of 900 against 10000
  // HP, winners get 10000 * 0.45 / 900 = 5, while losers would get 2.2 and are held at 1. Fighters
  // who come as aid are not counted here.
  side.might = troop == _winner ? std::max(1.0, enemyHp * WinnersTake / attack)
                                : std::min(1.0, enemyHp * LosersTake / attack);
  if (side.leader == 0) return;
  // Kept within 1 to 5, which gives the team skills 901 to 905.
  side.wuxing = std::clamp(roleAt(side.leader)->job, 1, Elements);
  _fight.gauge(troop, side.wuxing, FullGauge);
}

Ref<FightReport> Battle::run() {
  constexpr double Fury = 1.3;  // each round
  while (++_round <= FightConst::MAX_ROUND && !isOver()) {
    _fight.newRound();
    // Before the round is played, so the newcomers act in it. A fight that ends in the first round
    // never sees them.
    if (_round == 2 && !_aid.empty()) _fight.aid(TroopType::CHLLG, _aid);
    playRound();
    // Shortens long fights: by the third round the winners strike 1.3 * 1.3 = 1.69 times as hard
    // as at first.
    _sides[_winner].might *= Fury;
  }
  // Reports the outcome chosen at the start, even if the rounds ran out with both troops standing.
  return _fight.finish(_winner == TroopType::CHLLG);
}

void Battle::playRound() {
  for (int slot = 1; slot <= 2 * FightConst::TROOP_COL_MAX; ++slot) {
    // The troops take turns slot by slot, the attackers first. An empty place has 0 HP and is
    // passed over like a fallen fighter.
    for (int troop : {TroopType::CHLLG, TroopType::DFEN}) {
      const int actor = slot + troop * FightConst::TROOP_DFEN_OFFSET;
      if (_fight.hp(actor) == 0) continue;
      // Asked before each attack, because targetsOf() takes the first enemy of the list and needs
      // one to be there.
      if (!isOver()) teamSkill(troop);
      if (!isOver()) act(actor);
    }
  }
}

void Battle::teamSkill(int troop) {
  Side& side = _sides[troop];
  const auto skill = LocalDataMgr::getCfg<SkillConfig>(TeamSkills + side.wuxing);
  if (!skill || side.gauge < FullGauge || _fight.hp(side.leader) == 0) return;
  // Empties the gauge and reports it in one go, before the blows are added to the entry.
  _fight.teamSkill(side.leader, skill->id).power(troop, side.gauge = 0);
  attack(side.leader, *skill);
}

void Battle::act(int actor) {
  constexpr int GiftedFrom = 5, TalentChance = 30, TalentShare = 20;
  const Ref<RoleConfig> role = roleAt(actor);
  // This reference outlives the attack below, which may add moods for the targets; a std::map
  // keeps references valid when it grows.
  int& anger = _moods[actor].anger;
  Ref<SkillConfig> skill =
      LocalDataMgr::getCfg<SkillConfig>(anger >= FullAnger ? angerSkillAt(actor) : role->skillId);
  // The plain skill stands in for a missing row and for a cure that nobody needs. Anger is still
  // spent if it was full.
  if (!skill || (skill->damageType == SkillDamageType::CURE && !needsCure(actor)))
    skill = rowOf<SkillConfig>(PlainSkill);

  // Opens the entry first, since the ailment's damage is written into it. A fighter who dies of it
  // does not attack.
  _fight.act(actor, skill->id);
  suffer(actor);
  if (_fight.hp(actor) == 0) return;
  attack(actor, *skill);
  if (role->starLevel >= GiftedFrom && chance(TalentChance))
    _fight.talent(actor, _fight.fighter(actor).totals.attack / TalentShare);
  // From 0, two actions bring 4, and the third uses the anger skill and returns to 0.
  _fight.anger(anger = anger >= FullAnger ? 0 : anger + 2);

  const int troop = FightUtil::troopByPos(actor);
  Side& side = _sides[troop];
  // The gauge grows only while the leader lives, and a full one is used before the troop's next
  // action.
  if (_fight.hp(side.leader) > 0)
    _fight.power(troop, side.gauge = std::min(side.gauge + GaugeAnAction, FullGauge));
}

/// Healers fight like the others while nobody is hurt, and when a fight drags on.
bool Battle::needsCure(int healer) const {
  constexpr int PatientRounds = 4;
  return _round <= PatientRounds &&
         std::ranges::any_of(_fight.living(FightUtil::troopByPos(healer)), [this](int each) {
           return _fight.hp(each) < _fight.fighter(each).totals.hp;
         });
}

void Battle::suffer(int actor) {
  constexpr int Poison = 2, Fire = 5;
  std::optional<Ailment>& ailment = _moods[actor].ailment;
  if (!ailment) return;
  const int state = ailment->buffId == Poison ? EffectState::mark(EffectState::POISONING)
                    : ailment->buffId == Fire ? EffectState::mark(EffectState::BURNING)
                                              : 0;
  // The rounds are lowered first, so the report shows those still to come: 1, then 0, after which
  // the ailment is gone.
  _fight.tick(ailment->buffId, survivable(actor, ailment->damage), --ailment->rounds, state);
  if (ailment->rounds == 0) ailment.reset();
}

void Battle::attack(int actor, const SkillConfig& skill) {
  const std::vector<int> targets = targetsOf(actor, skill);
  const auto effect = LocalDataMgr::getCfg<SkillEffectConfig>(skill.effects);
  for (int target : targets) {
    if (skill.damageType == SkillDamageType::CURE) {
      // Healing depends on attack and skill alone, without luck or the side's might.
      _fight.cure(target, _fight.fighter(actor).totals.attack * skill.damagePercent / 100);
      continue;
    }
    strike(actor, target, skill, skill.type == SkillType::COMMON && targets.size() == 1);
    // A fighter has one ailment at a time; a second is neither added nor does it prolong the
    // first.
    if (!effect || _moods[target].ailment) continue;
    // The division comes first and drops the remainder: damage of 5230 with a value6 of 10 gives
    // 52 * 10 + 1 = 521.
    _moods[target].ailment = Ailment{
        effect->bufferId, damage(actor, target, skill) / 100 * effect->value6 + 1, BuffRounds};
    _fight.buff(target, effect->bufferId, effect->id);
  }
}

// The chances are tried in turn, each only if those before it failed: 6% dodge, 10% of the other
// 94% block, and 18% of what is left, about 15%, are critical. Only a block can bring a
// counterblow, at half the target's damage.
void Battle::strike(int actor, int target, const SkillConfig& skill, bool mayBeCountered) {
  constexpr int DodgeChance = 6, BlockChance = 10, CritChance = 18;
  constexpr double Blocked = 0.5, Critical = 1.5;
  const double plain = damage(actor, target, skill);
  if (chance(DodgeChance)) {
    _fight.hit(target, 0, EffectState::mark(EffectState::DODGE));
  } else if (chance(BlockChance)) {
    _fight.hit(target, survivable(target, plain * Blocked), EffectState::mark(EffectState::BLOCK));
    if (mayBeCountered) _fight.counter(survivable(actor, damage(target, actor, skill) * Blocked));
  } else if (chance(CritChance)) {
    _fight.hit(target, survivable(target, plain * Critical), EffectState::mark(EffectState::CRIT));
  } else {
    _fight.hit(target, survivable(target, plain));
  }
}

std::vector<int> Battle::targetsOf(int actor, const SkillConfig& skill) {
  const int troop = FightUtil::troopByPos(actor);
  // Relies on the two aims at friends having the highest numbers.
  std::vector<int> all = _fight.living(skill.targetType >= WeakestFriend ? troop : 1 - troop);
  // Drops the troop's offset and counts rows from 0: with three columns, slots 1 to 3 are row 0
  // and 4 to 6 are row 1.
  const auto rowAt = [](int position) {
    return (position % FightConst::TROOP_DFEN_OFFSET - 1) / FightConst::TROOP_COL_MAX;
  };
  const auto keepRow = [&](int row) {
    std::erase_if(all, [&](int position) { return rowAt(position) != row; });
  };
  const auto keepSome = [&](std::size_t count) {
    while (all.size() > count) all.erase(all.begin() + _random() % all.size());
  };
  switch (skill.targetType) {
    case FrontOne:
      // Takes the first living position as the front, so the back row becomes the front once the
      // first has fallen. This needs the positions in ascending order.
      keepRow(rowAt(all.front())), keepSome(1);
      break;
    case FrontRow:
      keepRow(rowAt(all.front()));
      break;
    case BackOne:
      keepRow(rowAt(all.back())), keepSome(1);
      break;
    case SomeEnemies:
      keepSome(skill.randAmount);
      break;
    case WeakestFriend:
      // Picks the most HP lost, not the smallest share left: 900 of 1000 goes before 300 of 350.
      // Among equals it is the first.
      return {std::ranges::max(
          all, {}, [this](int each) { return _fight.fighter(each).totals.hp - _fight.hp(each); })};
  }
  // The aims at all enemies or all friends have no case above and keep the whole list.
  return all;
}

int Battle::damage(int actor, int target, const SkillConfig& skill) {
  constexpr double Most = 1e9;
  const double attack = _fight.fighter(actor).totals.attack;
  const Totals& armor = _fight.fighter(target).totals;
  const double defense =
      skill.damageType == SkillDamageType::MAGIC ? armor.spellDefense : armor.defense;
  const double luck = 0.9 + _random() % 200 / 1000.0;
  // Defense takes off at most half: attack 1000 against 600 leaves 700, against 2000 it leaves
  // 500. Luck then multiplies by 0.9 to 1.099.
  const double through = std::max(attack - defense / 2, attack / 2) * skill.damagePercent / 100;
  // At least 1, and at most a billion, so that a critical hit of 1.5 times as much still fits an
  // int.
  return static_cast<int>(
      std::clamp(through * luck * _sides[FightUtil::troopByPos(actor)].might, 1.0, Most));
}

int Battle::survivable(int target, double damage) const {
  // The last living winner loses at most half of the present HP, rounded down: 9 HP lose up to 4,
  // and 1 HP loses none.
  const bool mustLive = _fight.living(_winner) == std::vector{target};
  return static_cast<int>(mustLive ? std::min(damage, _fight.hp(target) / 2.0) : damage);
}

}  // namespace

Ref<FightReport> fightOut(const Troop& attack, const Troop& defense, const FightOptions& options) {
  return Battle(attack, defense, options).run();
}

}  // namespace server
