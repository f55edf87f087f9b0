#pragma once

#include "game/widgets/frames/BaseEquipAlertWin.h"

namespace features::alliance {

/// The day's first ten donors.
class AllianceRankWin : public BaseEquipAlertWin, public ICareData {
 public:
  static constexpr int MAX_RANK = 10;

  AllianceRankWin();
  void updateData(const Topics& typeStack) override;

 private:
  void showRows();
};

}  // namespace features::alliance
