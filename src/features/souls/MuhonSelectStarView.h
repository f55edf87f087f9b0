#pragma once

#include "game/widgets/frames/BaseEquipAlertWin.h"
#include "ui/buttons/CheckBox.h"

namespace features::souls {

/// Chooses all food of the lower qualities at once.
class MuhonSelectStarView : public BaseEquipAlertWin {
 public:
  MuhonSelectStarView();

 private:
  static constexpr int STAR_COUNT = 3;

  Ref<CheckBox> box(int stars) const {
    return _panel.button<CheckBox>("btn_" + std::to_string(stars), {});
  }
  void selectAll();
  void confirm();
};

}  // namespace features::souls
