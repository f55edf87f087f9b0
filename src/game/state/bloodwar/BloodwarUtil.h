#pragma once

#include "data/tables/Configs.h"
#include "game/state/bloodwar/BloodWarModel.h"

namespace game {

/// The frames and buttons of a chest are numbered so.
enum class ChestState { Unearned = 1, Earned, Claimed };

/// The rules of the blood war. Stages and chests are numbered from 1; a row may be missing.
struct BloodwarUtil {
  static constexpr int STAGES = 6, CHESTS = 3, STAGES_A_CHEST = STAGES / CHESTS;

  static Ref<BloodWarNpcConfig> stageRow(int layer, int stage);
  static Ref<BloodWarRewardConfig> chestRow(int layer, int chest);
  static Ref<RobotConfig> teamOf(const Ref<BloodWarNpcConfig>& stage);

  /// Beyond the last layer it tells the player so.
  static bool canFight();
  static ChestState chestState(int chest);
};

}  // namespace game
