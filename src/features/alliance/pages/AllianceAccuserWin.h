#pragma once

#include "game/widgets/frames/BaseEquipAlertWin.h"

namespace features::alliance {

/// Asks a member whether the leader is to go.
class AllianceAccuserWin : public BaseEquipAlertWin, public ICareData {
 public:
  AllianceAccuserWin();
  void updateData(const Topics& typeStack) override;

 private:
  void showQuestion();
  void accuse();
};

}  // namespace features::alliance
