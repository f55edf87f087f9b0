#pragma once

#include "game/state/shop/ShopConfigs.h"

namespace game {

/// Answers a lack of energy or stamina with the item that restores it, to buy or to use.
class ErrorEnergyView : public Window, public ICareData {
 public:
  explicit ErrorEnergyView(int attribute);

  void updateData(const Topics& typeStack) override;

 private:
  Ref<MallConfig> shopRow() const { return LocalDataMgr::getCfg<MallConfig>(_itemId, "baseId"); }
  void showOffer(bool energy);
  void showPrice();
  void showCount();
  void buy();
  void use();

  const int _itemId;
  Skin _skin{*this, "error.errorEnergyView"};
};

}  // namespace game
