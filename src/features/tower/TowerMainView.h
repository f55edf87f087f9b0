#pragma once

#include "features/tower/TowerScene.h"

namespace features::tower {

/// The foot of the tower, where a run begins.
class TowerMainView : public TowerScene, public ICareData {
 public:
  TowerMainView() : TowerScene("Tower.TowerMainView") {}
  void updateData(const Topics& typeStack) override;

 private:
  void build(const Value&) override;
  void showRecord();
  void beginRun();
};

}  // namespace features::tower
