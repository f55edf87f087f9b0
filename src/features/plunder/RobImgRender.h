#pragma once

#include "features/plunder/RobChipCountComp.h"
#include "game/widgets/lists/Lists.h"

namespace features::plunder {

/// The page of one treasure: its name over the circle of its chips.
class RobImgRender : public ListRow<Ref<TreasureConfig>> {
 public:
  RobImgRender() : ListRow("Rob.ChipImgComp") {}

  void updateCompound();
  Ref<Node> getItemByIndex(int index) const;

 private:
  void build() override { _circle = skin().widget<RobChipCountComp>("chips"); }
  void show(const Ref<TreasureConfig>& treasure) override;

  Ref<RobChipCountComp> _circle;  // from its first showing on
};

}  // namespace features::plunder
