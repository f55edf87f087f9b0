/*
 * Names one opener for each of several hall tabs. Each looks its tab up by kind when it runs.
 */
#include "features/hall/HallTabs.h"
#include "game/state/activities/ActivityTypes.h"
#include "support/walking/Samples.h"

namespace {

using namespace game;

// The kind is a template argument, so each instance is a plain function without parameters that
// fits the table. Without a matching tab nothing is visited.
template <int Kind>
void visitHallTab() {
  for (const pages::HallTab& tab : features::hall::hallTabs()) {
    if (tab.kind == Kind) return pages::hall.visit(tab);
  }
}

const walking::Samples hallSamples{
    {"hallOnceCharge", visitHallTab<ActivityType::ONCE_CHARGE>},
    {"hallTotalCharge", visitHallTab<ActivityType::CHARGE_TOTAL>},
    {"hallTotalCost", visitHallTab<ActivityType::CHARGE_COST_TOTAL>},
    {"hallRace", visitHallTab<ActivityType::RANK>},
    {"hallSale", visitHallTab<ActivityType::ACT_SHOP>},
    {"hallRecruit", visitHallTab<ActivityType::ACT_RECRUIT>},
    {"hallWheel", visitHallTab<ActivityType::ACT_RANK_TURN>},
};

}  // namespace
