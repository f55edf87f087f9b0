#pragma once

#include "features/hall/HallPage.h"
#include "game/widgets/frames/BaseEquipAlertWin.h"

namespace features::hall {

/// The white demon, who is fought in three disguises, one a day.
class BaigujingView : public HallPage {
 public:
  BaigujingView() : HallPage("GeneralActivity.BaiGuJing", NO_BACKGROUND) {}
  void update() override;

 private:
  static constexpr int STAGES = 3;

  void build() override;
  void showDisguise(int stagesWon);
  void showAftermath(int stagesWon);
  void showFigure(int roleId);
};

/// What beating all three earns.
class WhiteDemonRewardWin : public BaseEquipAlertWin {
 public:
  WhiteDemonRewardWin();
};

}  // namespace features::hall
