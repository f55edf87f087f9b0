#pragma once

#include "game/widgets/frames/BaseEquipAlertWin.h"
#include "records/Goods.h"

namespace features::souls {

/// Names what ten hunts have caught. It goes by itself, or at any tap.
class MuhonTenResultView : public BaseEquipAlertWin {
 public:
  explicit MuhonTenResultView(const std::vector<Ref<Muhon>>& caught);

 private:
  void enteredStage() override;
  void fade();
  void dismiss() { Managers::windows().close<MuhonTenResultView>(); }
};

}  // namespace features::souls
