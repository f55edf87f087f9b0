/*
 * Names openers for the boss view and for two challenge pages. Each challenge page gets its data
 * from a ChallengeEntry and a callback that enters the fight through the same entry.
 */
#include "features/trials/ChallengeEntry.h"
#include "game/state/Pages.h"
#include "game/state/activities/ActivityMgr.h"
#include "game/state/activities/ActivityTypes.h"
#include "support/walking/Samples.h"

namespace walking {
namespace {

void openSilverChallenge() {
  const features::trials::ChallengeEntry entry{game::ActivityType::ACTIVITY_SLIVER};
  // The callback holds its own copy of the entry, since the local one ends with this function.
  game::pages::damageChallenge.open(entry.challenge, [entry] { entry.enterResource(); }, 1);
}

void openTreasureChallenge() {
  const features::trials::ChallengeEntry entry{game::ActivityType::ACTIVITY_TREASURE};
  game::pages::modeChallenge.open(
      entry.challenge, [entry](int mode) { entry.enterTreasure(mode); }, 1);
}

const Samples challengeSamples{
    {"worldBoss", [] { game::ActivityMgr::instance().openBossActivityView(); }},
    {"damageChallenge", &openSilverChallenge},
    {"modeChallenge", &openTreasureChallenge},
};

}  // namespace
}  // namespace walking
