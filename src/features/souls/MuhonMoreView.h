#pragma once

#include "game/widgets/frames/BaseEquipAlertWin.h"

namespace features::souls {

/// The exchange: souls for chips.
class MuhonMoreView : public BaseEquipAlertWin, public ICareData {
 public:
  MuhonMoreView();
  void updateData(const Topics& typeStack) override;

 private:
  void showOffers();
};

}  // namespace features::souls
