#pragma once

#include "game/widgets/frames/BaseEquipAlertWin.h"

namespace features::escort {

struct Invitation {
  int type;  ///< the kind of the caravan
  double playerId;
  std::string name;
  double until;  ///< it is over, by the server's clock
};

/// A friend asks the player to protect a caravan. When its time runs out, nothing is answered.
class EscortFriendInviteWin : public BaseEquipAlertWin, public ICareData {
 public:
  explicit EscortFriendInviteWin(const Invitation& invitation);
  void updateData(const Topics& typeStack) override;

 private:
  void showProtections();
  void showTime(double remaining);
  void answer(bool accept);

  const double _inviter;
  Countdown _time;
};

}  // namespace features::escort
