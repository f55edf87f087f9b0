#pragma once

#include "game/Words.h"
#include "records/FightReport.h"

namespace features::challenges {

/// Replays a fight against the white demon, opens its result, and leads back to the hall.
void playDemonFight(const Ref<FightReport>& report, int stagesWon);

}  // namespace features::challenges
