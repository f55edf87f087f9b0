/*
 * Feeds the rounds of a report one by one to the round player, whose end leads back to playRound
 * until none is left.
 */
#include "fight/replay/players/ReportPlayer.h"

#include "fight/replay/FightGlobals.h"
#include "fight/replay/panel/FightUI.h"

namespace fight {

void ReportPlayer::play(const Ref<FightReport>& report) {
  if (!begin()) return;
  _report = report;
  _roundPlayer->initGlobalData(*report);
  goOn();
}

void ReportPlayer::playRound() {
  if (_currentRound == std::ssize(_report->roundInfos)) return dispatchComplete();
  const Ref<RoundInfo> round = _report->roundInfos[_currentRound++];
  // The index has moved on already, so the first round is announced as 1.
  FightUIVar->updateRound(_currentRound);
  _roundPlayer->play(round);
}

void ReportPlayer::onStop() {
  _roundPlayer->stop();
  _report = nullptr;
  _currentRound = 0;
}

}  // namespace fight
