#pragma once

#include "features/plunder/RobRequests.h"
#include "records/FightReport.h"
#include "records/Rewards.h"

namespace features::plunder {

struct RobOutcome {
  std::vector<Ref<TreasureChip>> chips;  ///< the new stacks of those that were won
  std::vector<Ref<AttributeVO>> attributes;
  Ref<FightReport> report;
  Ref<LettoryVO> draw;
};

/// Replays a robbery unless fights are skipped, and shows its result. The gains reach the models
/// only once the fight covers the screens, which would give the outcome away.
void playRobbery(const RobOutcome& outcome, const std::optional<Robbery>& robbery);

}  // namespace features::plunder
