#pragma once

#include "game/state/goods/GoodsConfigs.h"
#include "game/state/goods/souls/MuhonModel.h"

namespace features::souls {

/// The row of a single hunt in the realm of that quality; nothing while that is not known.
Ref<MuhonRealmConfig> realmRow(int quality);
int blueHuntsLeft();
/// How far off the next realm's certain soul is; empty in the lower realms.
std::string countdownLine();
/// Why a hunt of `HuntType` would be refused whatever the player pays: a text's id.
std::optional<int> obstacleToHunt(int kind);
/// Sends a hunt of `HuntType`, or tells the player why not.
bool tryHunt(int kind);

}  // namespace features::souls
