#pragma once

#include "game/state/bloodwar/BloodWarConfigs.h"
#include "records/Journey.h"

namespace game {

/// How far the player has come on the blood war's current layer.
class BloodWarModel : public Model {
 public:
  static Ref<BloodWarModel> ins();

  int rank = 0;                 ///< the layer
  std::vector<int> monsterArr;  ///< the stages beaten
  std::vector<int> rewardsArr;  ///< the chests claimed, as rows of `BloodWarRewardConfig`
  std::vector<Ref<BloodWarReport>> reportArr;
  Ref<BloodWarNpcConfig> bloodWarNpcConfig;  ///< of the last fight

  bool hasBeaten(int stage) const { return std::ranges::count(monsterArr, stage) > 0; }
  Ref<BloodWarReport> getBloodWarReportVO(int stage) const;
  void updateBloodWarInfo() { updateData({UpdateType::UPDATE_GET_BLOODWAR_INFO}); }
};

}  // namespace game
