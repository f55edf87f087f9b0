#pragma once

#include "game/guide/IGuide.h"
#include "game/widgets/frames/BaseEquipAlertWin.h"

namespace features::plunder {

/// One chip: how many the player has, or the way to rob one.
class RobChipInfoWin : public BaseEquipAlertWin, public IGuide {
 public:
  explicit RobChipInfoWin(int chipId);
  void onMade();
  Ref<Node> switchFun(const std::string& key, const std::string& compValue) override;

 private:
  void showCount(int count);
  void findTargets();

  const int _chipId;
  const Ref<Button> _rob = _panel.button("robBtn", {this, &RobChipInfoWin::findTargets});
};

}  // namespace features::plunder
