#pragma once

#include "game/widgets/frames/BaseEquipAlertWin.h"
#include "game/widgets/inputs/InputText.h"

namespace features::alliance {

/// Founds an alliance, for silver or for gold.
class AllianceCreateWin : public BaseEquipAlertWin, public ICareData {
 public:
  AllianceCreateWin();
  void updateData(const Topics& typeStack) override;

 private:
  void showCoolDown(double left);
  void create(int createType);

  const Ref<InputText> _allianceName = inputIn(_panel, "nameTF");
  Countdown _coolDown;
};

}  // namespace features::alliance
