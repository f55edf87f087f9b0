/*
 * Plays a daily challenge as a series of fights, one for each wave of the activity. enter fixes
 * the activity and difficulty and hands the number of waves to the base class; the overrides then
 * request the current wave, prepare its replay and open the result window. The ids kept here serve
 * all of those steps, so they must hold until cleanup.
 */
#include "features/challenges/daily/AcitivityFightMgr.h"

#include "core/Console.h"
#include "features/challenges/daily/ActivityDailyFightInfoView.h"
#include "features/challenges/daily/ActivityResultView.h"
#include "features/challenges/daily/ChallengeResultViews.h"
#include "fight/replay/FightMandUtil.h"
#include "game/state/activities/ActivityRequests.h"
#include "game/state/activities/ActivityUtil.h"
#include "game/state/campaign/DungeonUtil.h"

namespace features::challenges {

void AcitivityFightMgr::enter(int activityId, int challengeMode, int activityType,
                              int challengeIndex) {
  const auto waves = ActivityUtil::getDailyNpcLength(activityId);
  if (activityType != ActivityType::ACTIVITY_DAILY || waves.empty()) {
    return Console::print("活动挑战列表为空！");
  }
  if (!isFighting()) {  // a refused entry leaves the running one as it is
    _activityId = activityId;
    _challengeMode = challengeMode;
  }
  enterFight(static_cast<int>(waves.size()), challengeIndex);
}

void AcitivityFightMgr::sendSwoopCMD() {
  ActivityRequests::fightWave({_activityId, _challengeMode}, fightIndex());
}

// Replaces the gains of the wave before, so a win shows those noted last.
void AcitivityFightMgr::noteGains(const Ref<RewardsVO>& rewards) {
  _gains = DungeonUtil::gainsOf(rewards);
}

Ref<fight::FightMand> AcitivityFightMgr::createMand(const Ref<FightReport>& report) {
  const Ref<fight::FightMand> mand = fight::FightMandUtil::createNormalFightMand(report);
  mand->fightIndex = fightIndex();
  mand->fightCount = totalFights();
  // multiFightEnd makes the same test, so the running total during the fight and the damage result
  // after it belong together.
  if (ActivityType::paysByDamage(_activityId)) {
    mand->businessUIList.push_back(
        make<ActivityDailyFightInfoView>(_activityId, fight::TroopType::CHLLG));
  }
  return mand;
}

void AcitivityFightMgr::multiFightEnd(bool isWin) {
  WindowMgr& windows = Managers::windows();
  // Tested before isWin: where damage pays, victory and defeat end in the same window.
  if (ActivityType::paysByDamage(_activityId)) {
    windows.open<ActivityResultView>(_activityId);
  } else if (isWin) {
    windows.open<DailyActivityWinView>(_activityId, _challengeMode, _gains);
  } else {
    windows.open<DailyActivityLoseView>(_activityId, _challengeMode);
  }
}

void AcitivityFightMgr::cleanup() {
  reset();
  _activityId = _challengeMode = 0;
  _gains.clear();
}

}  // namespace features::challenges
