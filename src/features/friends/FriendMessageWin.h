#pragma once

#include "game/widgets/frames/BaseEquipAlertWin.h"
#include "ui/text/InputEmfontTF.h"

namespace features::friends {

/// Leaves a message in another player's mailbox.
class FriendMessageWin : public BaseEquipAlertWin {
 public:
  explicit FriendMessageWin(double playerId);

 private:
  void showHint();
  void send();

  const double _playerId;
  const Ref<InputEmfontTF> _input = make<InputEmfontTF>(_panel.part<TextField>("info"));
};

}  // namespace features::friends
