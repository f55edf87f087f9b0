#pragma once

#include "fight/replay/players/PlayerBase.h"
#include "fight/replay/players/RoundPlayer.h"
#include "records/FightReport.h"

namespace fight {

/// Plays the rounds of a report.
class ReportPlayer final : public PlayerBase {
 public:
  using PlayerBase::PlayerBase;
  void play(const Ref<FightReport>& report);

 private:
  void goOn() { proceed(later(&ReportPlayer::playRound)); }
  void playRound();
  void onStop() override;

  Ref<FightReport> _report;
  int _currentRound = 0;  // from 1
  const Ref<RoundPlayer> _roundPlayer = helper<RoundPlayer>(&ReportPlayer::goOn);
};

}  // namespace fight
