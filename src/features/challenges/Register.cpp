/*
 * Binds three challenge pages to their views; it has to run before one of them is opened.
 */
#include "features/challenges/Register.h"

#include "features/challenges/boss/ActivityBossView.h"
#include "features/challenges/daily/ChallengeEntryViews.h"
#include "game/state/Pages.h"

namespace features::challenges {

void registerChallenges() {
  pages::worldBoss.bind<ActivityBossView>();
  pages::damageChallenge.bind<ActivityDamageRewardView>();
  pages::modeChallenge.bind<ActivityPatternView>();
}

}  // namespace features::challenges
