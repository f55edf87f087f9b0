#pragma once

#include "features/tower/TowerScene.h"

namespace features::tower {

/// Shows the score of a fifth layer, which the player has got with the fight already.
class TowerRewardView : public TowerRunScene {
 public:
  TowerRewardView() : TowerRunScene("Tower.RewardView") {}

 private:
  void build(const Value& sceneData) override;
};

}  // namespace features::tower
