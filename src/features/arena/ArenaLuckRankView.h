#pragma once

#include "game/widgets/frames/BaseEquipAlertWin.h"

namespace features::arena {

/// Who stood on the last lucky ranks, and which ranks are lucky now.
class ArenaLuckRankView : public BaseEquipAlertWin, public ICareData {
 public:
  ArenaLuckRankView();
  void updateData(const Topics& typeStack) override;

 private:
  void showLists();
};

}  // namespace features::arena
