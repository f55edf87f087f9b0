#pragma once

#include "game/Words.h"
#include "records/Rewards.h"

namespace game {

/// Takes from the models what an action has used up.
struct ChangeVOUtil {
  static void updateRewardsVoToModels(const Ref<ChangeVO>& vo);
  static void updateRewardsVoArrayToModels(const std::vector<Ref<ChangeVO>>& list);
};

}  // namespace game
