#include "game/state/activities/ActivityMgr.h"
#include "game/state/activities/ActivityRequests.h"
#include "game/state/activities/ActivityUtil.h"
#include "support/walking/Samples.h"

namespace walking {
namespace {

/// As the trials hub opens it, but without its checks.
template <int Id>
void openChallenge() {
  using namespace game;
  const bool isFree = ActivityUtil::dailyActivityOpenState(Id);
  const auto enter = [isFree](int mode) {
    ActivityRequests::enterChallenge(Id, mode, !isFree);
    pages::damageChallenge.close();
    pages::modeChallenge.close();
  };
  if (ActivityType::paysByDamage(Id)) {
    pages::damageChallenge.open(
        Id, [enter] { enter(1); }, isFree ? 0 : 1);
  } else {
    pages::modeChallenge.open(Id, enter, isFree ? 0 : 1);
  }
}

const Samples challengeSamples{
    {"worldBoss", [] { game::ActivityMgr::instance().openBossActivityView(); }},
    {"damageChallenge", &openChallenge<game::ActivityType::ACTIVITY_SLIVER>},
    {"wakanChallenge", &openChallenge<game::ActivityType::ACTIVITY_WAKAN>},
    {"modeChallenge", &openChallenge<game::ActivityType::ACTIVITY_TREASURE>},
    {"horseChallenge", &openChallenge<game::ActivityType::ACTIVITY_HORSE>},
};

}  // namespace
}  // namespace walking
