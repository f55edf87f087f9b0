/*
 * Declares the caravan window, which redraws through updateData and answers its controls through
 * private handlers.
 */
#pragma once

#include "features/escort/EscortSelectRole.h"
#include "game/widgets/frames/BaseEquipAlertWin.h"

namespace features::escort {

/// Readies the next caravan, and sends it off.
class EscortWin : public BaseEquipAlertWin, public ICareData {
 public:
  EscortWin();
  void updateData(const Topics& typeStack) override;

 private:
  void showKind();
  void showProtector();
  void chooseSpeed();
  void chooseProtector();
  void sendOff();

  // Looked up before the constructor's body runs, so showKind can already use it there.
  Ref<EscortSelectTypeGroup> _cards = _panel.widget<EscortSelectTypeGroup>("cards");
};

}  // namespace features::escort
