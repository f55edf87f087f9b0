#pragma once

#include "game/widgets/lists/ListRow.h"
#include "records/Goods.h"

namespace features::equipment {

// The tiles of the two bags.

class EquipBagComp : public ListRow<Ref<UserEquip>> {
 public:
  EquipBagComp() : ListRow("Equip.EquipComp") {}
  void clear() override;

 private:
  void build() override { on(PointerEvent::Click, {this, &EquipBagComp::openInfo}); }
  void show(const Ref<UserEquip>& equip) override;
  void openInfo();
};

/// A stack of chips: they make their piece once there are enough of the kind.
class EquipChipComp : public ListRow<Ref<EquipChip>> {
 public:
  EquipChipComp() : ListRow("Equip.ChipComp") {}
  void clear() override;

 private:
  void build() override;
  void show(const Ref<EquipChip>& chip) override;
  void openInfo();
  void compound();
  void collect();
};

class TreasureBagComp : public ListRow<Ref<Treasure>> {
 public:
  TreasureBagComp() : ListRow("Equip.EquipComp") {}

 private:
  void build() override { on(PointerEvent::Click, {this, &TreasureBagComp::openInfo}); }
  void show(const Ref<Treasure>& treasure) override;
  void openInfo();
};

}  // namespace features::equipment
