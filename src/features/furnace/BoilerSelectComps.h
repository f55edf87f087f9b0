#pragma once

#include "game/state/furnace/BoilerData.h"
#include "game/widgets/lists/ListRow.h"

namespace features::furnace {

/// A row of the picker. The mark is the row's, whether its cell was drawn or not.
struct Material : Counted {
  explicit Material(Ref<BoilerData> entry) : entry(std::move(entry)) {}
  const Ref<BoilerData> entry;
  bool isMarked = false;
};

/// A tap flips the mark and sends `SelectEvent::SELECTED` up the display, with the row.
class BoilerBaseSelectComp : public ListRow<Ref<Material>> {
 protected:
  using ListRow::ListRow;
  void showCommon(const std::string& name, int stars, int quality, int ranks);

 private:
  void build() override { on(PointerEvent::Click, {this, &BoilerBaseSelectComp::flip}); }
  void flip();
};

class BoilerHeroComp : public BoilerBaseSelectComp {
 public:
  BoilerHeroComp() : BoilerBaseSelectComp("Boiler.HeroComp") {}

 private:
  void show(const Ref<Material>& material) override;
};

class BoilerEquipComp : public BoilerBaseSelectComp {
 public:
  BoilerEquipComp() : BoilerBaseSelectComp("Boiler.EquipComp") {}

 protected:
  void showGear(const std::string& picture, int star, int mainType, const std::string& properties);
  bool isForRebirth() const { return row()->entry->boilerType == BoilerType::REBIRTH; }

 private:
  void show(const Ref<Material>& material) override;
};

class BoilerTreasureComp : public BoilerEquipComp {
  void show(const Ref<Material>& material) override;
};

/// The cell of a `RebirthAndRefineType`.
const ClassInfo& getCompByType(int operateType);

}  // namespace features::furnace
