#pragma once

#include "fight/replay/players/PlayerBase.h"
#include "fight/replay/players/TeamSkillDmgPlayer.h"
#include "fight/replay/players/TricksPlayer.h"
#include "records/FightReport.h"

namespace fight {

/// Plays the actions of a round. Before each and after the last come the aid and the team skill
/// that belong to the attack count, and after every attack the story may speak.
class RoundPlayer final : public PlayerBase {
 public:
  using PlayerBase::PlayerBase;
  /// Takes the aids and team skills of a report; of two at one count, the later.
  void initGlobalData(const FightReport& report);
  void play(const Ref<RoundInfo>& roundInfo);

 private:
  using Step = void (RoundPlayer::*)();

  void bringAid(Step next);
  void playTeamSkill();
  void teamSkillPlayed() { countAttack(&RoundPlayer::playTrick); }
  void playTrick();
  void trickPlayed() { countAttack(&RoundPlayer::playTeamSkill); }
  void countAttack(Step afterAid);
  void goOn(Step afterAid) { proceed(later(&RoundPlayer::bringAid, afterAid)); }
  void onStop() override;

  std::map<int, Ref<ForeignAidInfo>> _foreignAidInfos;  // by attack count
  std::map<int, Ref<TeamSkillInfo>> _teamSkillInfos;
  Ref<RoundInfo> _roundInfo;
  std::size_t _currentTrick = 0;  // the next one
  const Ref<TricksPlayer> _tricksPlayer = helper<TricksPlayer>(&RoundPlayer::trickPlayed);
  const Ref<TeamSkillDmgPlayer> _teamSkillDmgPlayer =
      helper<TeamSkillDmgPlayer>(&RoundPlayer::teamSkillPlayed);
};

}  // namespace fight
