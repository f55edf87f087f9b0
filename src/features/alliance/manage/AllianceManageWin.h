#pragma once

#include "game/widgets/frames/BaseEquipAlertWin.h"

namespace features::alliance {

/// The leader's way to the alliance's texts, welfare and members, and to its end.
class AllianceManageWin : public BaseEquipAlertWin, public ICareData {
 public:
  AllianceManageWin();
  void updateData(const Topics& typeStack) override;

 private:
  template <class Next>
  void giveWayTo();
  void visitMembers();
  static void askToDissolve();
};

}  // namespace features::alliance
