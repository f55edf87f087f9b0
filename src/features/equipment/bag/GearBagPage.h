#pragma once

#include "features/equipment/bag/GearTabs.h"
#include "game/widgets/frames/BackdropScene.h"
#include "game/widgets/frames/HeaderBars.h"
#include "game/widgets/inputs/TabBar.h"

namespace features::equipment {

/// What the two bags share: the header, tabs of tiles, the count, more room and the furnace.
class GearBagPage : public BackdropScene, public ICareData {
 public:
  void refresh(const Value& sceneData) override;
  void updateData(const Topics& typeStack) override;
  void destroy() override;

 protected:
  /// `bagType` is of `BagType`.
  GearBagPage(const std::string& skinName, int bagType)
      : BackdropScene(skinName), _bagType(bagType) {}
  /// Makes `_tabs` with their pages.
  virtual void buildTabs() = 0;
  virtual void offerRoom(AlertHandler answered) const = 0;
  virtual void updateTabs(const Topics& typeStack) = 0;
  Ref<GearTab> shownTab() const { return _tabs->page().as<GearTab>(); }

  Ref<TabBar> _tabs;

 private:
  void build();
  void extend();

  const int _bagType;
};

}  // namespace features::equipment
