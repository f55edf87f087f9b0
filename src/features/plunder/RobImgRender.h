#pragma once

#include "features/plunder/RobChipItemBox.h"
#include "game/widgets/lists/Lists.h"

namespace features::plunder {

/// The page of one treasure: its picture, in the circle of its chips.
class RobImgRender : public ListRow<Ref<TreasureConfig>> {
 public:
  RobImgRender() : ListRow("Rob.ChipImgComp") {}

  /// Presents the treasure, of which one has just been made.
  void updateCompound();
  Ref<Node> getItemByIndex(int index) const;

 private:
  void build() override;
  void show(const Ref<TreasureConfig>& treasure) override;
  void showChips();
  void showCircle(int places);
  void pictureTouched();

  std::optional<Skin> _places;  // never shown: the frame for a number of chips marks their places
  std::vector<Ref<RobChipItemBox>> _cells;
};

}  // namespace features::plunder
