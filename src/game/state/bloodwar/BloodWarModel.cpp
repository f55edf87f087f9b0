/*
 * Hands out the shared model and finds a fight's report by its stage.
 */
#include "game/state/bloodwar/BloodWarModel.h"

namespace game {

Ref<BloodWarModel> BloodWarModel::ins() {
  return Managers::models().getInstance<BloodWarModel>();
}

// Null when no report is held for that stage.
Ref<BloodWarReport> BloodWarModel::getBloodWarReportVO(int stage) const {
  const auto found = std::ranges::find(reportArr, stage, &BloodWarReport::monsterType);
  return found == reportArr.end() ? nullptr : *found;
}

}  // namespace game
