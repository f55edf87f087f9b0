#pragma once

#include "fight/replay/FightConst.h"
#include "records/FightReport.h"
#include "server/fights/Troop.h"

namespace server {

using fight::EffectState;
using fight::TroopType;

/// Writes a fight down as it is told, in the order in which the client will show it. It keeps
/// everybody's HP, writes the new values, and makes no entry for the dead.
///
///     ReportBuilder fight(heroes, monsters);
///     fight.act(1, 101).hit(51, 300, EffectState::mark(EffectState::CRIT)).counter(40);
///     Ref<FightReport> report = fight.finish(true);
class ReportBuilder {
 public:
  static constexpr int STARTING_ANGER = 2;

  ReportBuilder(const Troop& attack, const Troop& defense, int background = 1);

  /// Gives a troop a team gauge.
  ReportBuilder& gauge(int troop, int wuxing, int full);
  /// What the gauge shows after the latest attack, and from then on.
  ReportBuilder& power(int troop, int value);
  /// The next attack begins a round.
  ReportBuilder& newRound();
  /// They enter before the next attack; one troop's at a time.
  ReportBuilder& aid(int troop, const Troop& fighters);

  /// Begins an action, which the calls below fill in their order here.
  ReportBuilder& act(int position, int skillId);
  /// Begins a team skill, which has only hits. Not two in a row.
  ReportBuilder& teamSkill(int position, int skillId);
  /// A buff hurts the actor. If he dies of it, he uses no skill.
  ReportBuilder& tick(int buffId, int damage, int roundsLeft, int state = 0);
  ReportBuilder& hit(int target, int damage, int state = 0);
  /// The latest target strikes back.
  ReportBuilder& counter(int damage);
  ReportBuilder& cure(int target, int amount);
  ReportBuilder& buff(int target, int buffId, int effectId);
  ReportBuilder& talent(int target, int hpChange);
  /// The actor's, afterwards.
  ReportBuilder& anger(int value);

  Ref<FightReport> finish(bool win);

  int hp(int position) const;
  /// The positions of a troop's living, in their order.
  std::vector<int> living(int troop) const;
  const Fighter& fighter(int position) const { return _units.at(position).fighter; }

 private:
  struct Unit {
    Fighter fighter;
    int hp;
  };
  std::vector<Ref<FightUnit>> place(int troop, const Troop& fighters);
  Attributes changeHp(int position, int change);
  void notePower();

  const Ref<FightReport> _report = make<FightReport>();
  std::map<int, Unit> _units;  // by position
  std::array<int, 2> _power{};
  int _attacks = 0;
  Ref<FightInfo> _action;  // the latest attack is one of these two
  Ref<TeamSkillInfo> _teamSkill;
};

}  // namespace server
