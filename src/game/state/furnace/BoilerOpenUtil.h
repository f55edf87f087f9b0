#pragma once

#include "game/state/furnace/BoilerData.h"
#include "game/state/goods/rewards/RewardData.h"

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
  static void openBoilerResWin(int boilerType, const Gains& gains);
};

}  // namespace game
