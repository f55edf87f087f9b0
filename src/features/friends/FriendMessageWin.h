#pragma once

#include "game/widgets/frames/BaseEquipAlertWin.h"
#include "game/widgets/inputs/InputText.h"

namespace features::friends {

/// Leaves a message in another player's mailbox.
class FriendMessageWin : public BaseEquipAlertWin {
 public:
  explicit FriendMessageWin(double playerId);

 private:
  void send();

  const double _playerId;
  const Ref<InputText> _input = inputIn(_panel, "info");
};

}  // namespace features::friends
