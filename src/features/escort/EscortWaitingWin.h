#pragma once

#include "game/widgets/frames/BaseEquipAlertWin.h"

namespace features::escort {

/// Shown while the friend who was asked decides.
class EscortWaitingWin : public BaseEquipAlertWin {
 public:
  explicit EscortWaitingWin(double friendId);

 private:
  void withdraw(double friendId);
  void showTime(double remaining);

  Countdown _time;
};

}  // namespace features::escort
