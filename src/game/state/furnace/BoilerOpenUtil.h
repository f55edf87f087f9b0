#pragma once

#include "game/state/furnace/BoilerData.h"
#include "records/Rewards.h"

namespace game {

struct BoilerOpenUtil {
  /// Below the furnace's level it shows a toast instead. A furnace that shows already stays as it
  /// is, unless `forceRefresh` is set.
  static void openBoilerView(int boilerType = BoilerType::REFINE,
                             int operateType = RebirthAndRefineType::CARD,
                             const BoilerList& selectArr = {}, bool forceRefresh = false);
  static void openBoilerMaterialSubView(int boilerType, int operateType,
                                        const BoilerList& selectArr);
  /// For a kind of which nothing qualifies; false when there is no such window.
  static bool openWhereToGet(int operateType);
  /// The window measures the rewards against the models: apply them afterwards.
  static void openBoilerResWin(int boilerType, const Ref<RewardsVO>& vo);
};

}  // namespace game
