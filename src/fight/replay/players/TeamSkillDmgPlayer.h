#pragma once

#include "fight/replay/figures/FightRole.h"
#include "fight/replay/players/DamagePlayer.h"
#include "fight/replay/players/TeamSkillModal.h"
#include "records/FightReport.h"

namespace fight {

/// A troop gathers into one of its fighters, who grows and strikes for all.
class TeamSkillDmgPlayer final : public DamagePlayer {
 public:
  using DamagePlayer::DamagePlayer;
  void play(const Ref<TeamSkillInfo>& teamSkillInfo);

 private:
  using Step = void (TeamSkillDmgPlayer::*)();

  Roles members() const;
  void gather();
  void grow();
  void strike();
  void skillComplete() override;
  void allBack();
  /// Each walks to the point, or home without one; the step follows the last arrival.
  void send(const Roles& roles, std::optional<Point> goal, Step next);
  void arrived(Step next);
  void onStop() override;

  Ref<TeamSkillInfo> _teamSkillInfo;
  Ref<FightRole> _initiator;
  Roles _followers;
  int _initiatorDepth = 0;
  int _walking = 0;
  const Ref<TeamSkillModal> _modal = make<TeamSkillModal>();
};

}  // namespace fight
