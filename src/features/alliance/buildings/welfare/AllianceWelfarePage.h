#pragma once

#include "features/alliance/buildings/welfare/AllianceTargetComp.h"
#include "game/widgets/frames/BaseEquipAlertWin.h"
#include "game/widgets/lists/Lists.h"

namespace features::alliance {

/// The leader's window for the gold that the alliance's growth brings.
class AllianceWelfarePage : public BaseEquipAlertWin, public ICareData {
 public:
  AllianceWelfarePage();
  void updateData(const Topics& typeStack) override;

 private:
  Ref<VList> _targets;
};

}  // namespace features::alliance
