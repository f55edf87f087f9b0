#pragma once

#include "features/equipment/info/InfoColumn.h"
#include "game/guide/IGuide.h"
#include "game/state/goods/GoodsConfigs.h"
#include "game/widgets/frames/BackdropWindow.h"
#include "records/Goods.h"

namespace features::equipment {

/// One treasure as it is when the window opens, with its fates and the ways to improve it.
class TreasureFateInfoPage : public BackdropWindow, public IGuide {
 public:
  /// An id that is not owned shows a bare treasure of the base id.
  TreasureFateInfoPage(double id, int baseId);

  Ref<Node> switchFun(const std::string& key, const std::string&) override;

 private:
  void build() override;
  void showTreasure(const Skin& block) const;
  void offerGrowth();
  void offerDressingAndPlunder(InfoColumn& page);

  void leave();
  void strengthen();
  bool canRefine() const;
  void refine();
  void change();
  void takeOff();

  const Ref<Treasure> _treasure;
  const Ref<TreasureConfig> _row;
};

}  // namespace features::equipment
