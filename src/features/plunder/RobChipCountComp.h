#pragma once

#include "features/plunder/RobChipItemBox.h"

namespace features::plunder {

/// The picture of a treasure, in the circle of its chips.
class RobChipCountComp : public View {
 public:
  RobChipCountComp();

  void update(const Ref<TreasureConfig>& treasure);
  /// Presents the treasure, of which one has just been made.
  void updateCompound();
  Ref<Node> getItemByIndex(int index) const;

 private:
  void showChips();
  void showCircle(int places);
  void pictureTouched();

  const Skin _skin{*this, "Rob.ChipCircle"};
  const Skin _places{"Rob.ChipCount"};  // never shown: a frame marks the places of so many chips
  Ref<TreasureConfig> _treasure;
  std::vector<Ref<RobChipItemBox>> _cells;
};

}  // namespace features::plunder
