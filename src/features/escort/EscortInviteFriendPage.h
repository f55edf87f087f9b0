#pragma once

#include "game/widgets/frames/BaseEquipAlertWin.h"

namespace features::escort {

/// The friends who can be asked to protect the next caravan.
class EscortInviteFriendPage : public BaseEquipAlertWin, public ICareData {
 public:
  EscortInviteFriendPage();
  void updateData(const Topics& typeStack) override;
};

}  // namespace features::escort
