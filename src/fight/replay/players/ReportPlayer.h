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
  /// From 1; 0 while it does not play.
  int currentRound() const { return _currentRound; }

 private:
  void goOn() { proceed(later(&ReportPlayer::playRound)); }
  void playRound();
  void onStop() override;

  Ref<FightReport> _report;
  int _currentRound = 0;
  const Ref<RoundPlayer> _roundPlayer = helper<RoundPlayer>(&ReportPlayer::goOn);
};

}  // namespace fight
