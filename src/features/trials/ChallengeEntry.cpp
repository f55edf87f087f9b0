/*
 * Checks a daily challenge at the door and then sends the request to enter. The checks stop at the
 * first that fails, so the player gets one reason at a time: attempts, then the mode where there
 * is one, then gold. The window closes right after the request, without waiting for an answer.
 */
#include "features/trials/ChallengeEntry.h"

#include "game/state/Pages.h"
#include "game/state/activities/ActivityModel.h"
#include "game/state/activities/ActivityRequests.h"
#include "game/state/activities/ActivityUtil.h"
#include "game/state/player/PlayerAttributeKeys.h"
#include "game/state/rules/ErrorCodeUtil.h"

namespace features::trials {

void ChallengeEntry::enterResource() const {
  constexpr int OnlyMode = 1;
  if (!hasAttempt() || !canPay()) return;
  ActivityRequests::enterChallenge(challenge, OnlyMode, !isFree);
  pages::damageChallenge.close();
}

/// It says "forced" even inside a free window; the server goes by its own clock.
void ChallengeEntry::enterTreasure(int mode) const {
  if (!hasAttempt() || !hasUnlocked(mode) || !canPay()) return;
  ActivityRequests::enterChallenge(challenge, mode, true);
  pages::modeChallenge.close();
}

bool ChallengeEntry::hasAttempt() const {
  constexpr int NoneLeft = 21;
  if (ActivityUtil::entriesLeft(challenge) > 0) return true;
  TipsView::showTips(textOf(NoneLeft));
  return false;
}

bool ChallengeEntry::hasUnlocked(int mode) const {
  constexpr int ModeNames = 2000, WinFirst = 2004;
  const auto record = ActivityModel::ins()->getDailyActilityById(challenge);
  // Modes count from 1, and the one after the recorded mode is open: with 2 recorded, mode 3
  // passes and mode 4 fails, naming text 2003. Without a record only mode 1 passes.
  if (mode - 1 <= (record ? record->mode : 0)) return true;
  TipsView::showTips(textOf(WinFirst, textOf(ModeNames + mode - 1)));
  return false;
}

bool ChallengeEntry::canPay() const {
  return isFree ||
         ErrorCodeUtil::handlerResourceError(PlayerAttributeKeys::GOLDEN,
                                             ActivityUtil::challenge(challenge)->forceGolden);
}

}  // namespace features::trials
