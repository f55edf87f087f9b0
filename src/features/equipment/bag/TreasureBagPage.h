/*
 * Declares a bag page that is also a target of the guide. GearBagPage calls the private overrides
 * to build tabs, offer room and pass on topics, while the treasure model is held for the page's
 * whole life.
 */
#pragma once

#include "features/equipment/bag/GearBagPage.h"
#include "game/guide/IGuide.h"
#include "game/state/goods/treasures/TreasureModel.h"

namespace features::equipment {

/// The player's mounts and magic items.
class TreasureBagPage : public GearBagPage, public IGuide {
 public:
  TreasureBagPage();
  void refresh(const Value& sceneData) override;
  Ref<Node> switchFun(const std::string& key, const std::string& compValue) override;
  void destroy() override;

 private:
  void buildTabs() override;
  void offerRoom(AlertHandler answered) const override;
  void updateTabs(const Topics& typeStack) override;
  void tabChosen(int index);

  const Ref<TreasureModel> _model = TreasureModel::getInstance();
};

}  // namespace features::equipment
