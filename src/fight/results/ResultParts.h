#pragma once

#include "game/state/campaign/CampaignConfigs.h"

/// What the result windows have in common.
namespace fight::results {

/// "Get stronger and try again."
constexpr int DEFEAT_HINT = 12010;

/// The row of a stage of that `DungeonType`; nothing for any other type.
Ref<StageConfig> stageOf(int type, int baseID);

/// Fills the parts "mode" and "starContainer". Mode 0 has no badge.
void showDifficulty(const Skin& skin, int mode, int litStars, int totalStar);
/// Puts an attribute's picture into the part "icon" of each of these parts.
void showIcons(const Skin& skin, std::initializer_list<std::pair<const char*, int>> attributes);

/// Goes back from the fight's scene, to the window that the fight was started from, if any.
void leaveStage(int type, int baseID);

}  // namespace fight::results
