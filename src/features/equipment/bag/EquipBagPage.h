/*
 * Declares the equipment bag as a filling of the shared bag page, which decides when the tabs are
 * built, updated and left.
 */
#pragma once

#include "features/equipment/bag/GearBagPage.h"
#include "game/state/goods/equipment/EquipModel.h"

namespace features::equipment {

/// The player's equipment and its chips.
class EquipBagPage : public GearBagPage {
 public:
  EquipBagPage();
  void destroy() override;

 private:
  void buildTabs() override;
  void offerRoom(AlertHandler answered) const override;
  void updateTabs(const Topics& typeStack) override;
  void tabChosen(int index);

  const Ref<EquipModel> _model = EquipModel::getInstance();
  // Null until buildTabs has run; updateTabs relies on both being made.
  Ref<GearTab> _equips, _chips;
};

}  // namespace features::equipment
