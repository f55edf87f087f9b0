#pragma once

#include "features/tower/TowerScene.h"
#include "game/widgets/lists/Lists.h"

namespace features::tower {

/// A run under way: the three teams of its layer, or after a defeat the choice to revive or reset.
class TowerFightView : public TowerRunScene {
 public:
  TowerFightView() : TowerRunScene("Tower.FightView") {}
  void updateData(const Topics& typeStack) override;

 private:
  void build(const Value&) override;
  void fill();
  void showLayer(int layer);
  void showStatus();

  Ref<ContentDataList> _cards;
};

}  // namespace features::tower
