#pragma once

#include "features/plunder/RobRequests.h"
#include "records/FightReport.h"
#include "records/Rewards.h"

namespace features::plunder {

struct RobOutcome {
  std::vector<Ref<TreasureChip>> chips;  ///< the new stacks of those that were won
  Ref<FightReport> report;
  Ref<LettoryVO> draw;
};

/// Replays a robbery unless fights are skipped, and shows its result.
void playRobbery(const RobOutcome& outcome, const Robbery& robbery);

}  // namespace features::plunder
