#pragma once

#include "game/Words.h"
#include "records/Arena.h"
#include "records/FightReport.h"
#include "records/Rewards.h"

namespace features::arena {

/// Replays a challenge, shows its result and leads back to the arena.
void playChallenge(const ArenaTarget& target, const Ref<FightReport>& report,
                   const Ref<LettoryVO>& draw);

}  // namespace features::arena
