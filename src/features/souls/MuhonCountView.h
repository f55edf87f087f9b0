#pragma once

#include "game/widgets/frames/HeaderBars.h"

namespace features::souls {

/// The header of the souls' scene: chips, gold and silver.
class MuhonCountView : public HeaderBar {
 public:
  MuhonCountView() : HeaderBar("muhon.muhonCountView", 36) {}
  void updateData(const Topics& typeStack) override;

 private:
  void refresh() override;
};

}  // namespace features::souls
