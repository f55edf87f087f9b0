#pragma once

#include "features/tower/TowerScene.h"
#include "game/widgets/lists/Lists.h"

namespace features::tower {

/// Base of the two scenes that are left by choosing a bonus. They have no back button, so whenever
/// the server refuses one, the player is offered to go on without.
class TowerBonusScene : public TowerRunScene {
 public:
  void choose(int key, int percent);
  void updateData(const Topics& typeStack) override;

 protected:
  using TowerRunScene::TowerRunScene;
  virtual void goOn() = 0;
  void offerToGoOn(int textId, const AlertFlags& answers);

 private:
  void refused();
  void answered(int flag);
};

/// The stop after every third layer, where stars buy a bonus for the rest of the run.
class TowerTemporaryView : public TowerBonusScene {
 public:
  TowerTemporaryView() : TowerBonusScene("Tower.TowerTemporaryView") {}

 private:
  void build(const Value&) override;
  void goOn() override { TowerUtil::returnToTower(); }

  Ref<ContentDataList> _cards;
};

/// The bonus with which a run begins: the player chooses its attribute.
class TowerAttributeView : public TowerBonusScene {
 public:
  TowerAttributeView() : TowerBonusScene("Tower.AttributeView") {}

 private:
  void build(const Value&) override;
  void goOn() override;
};

}  // namespace features::tower
