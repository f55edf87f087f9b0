#pragma once

#include "game/widgets/frames/BaseEquipAlertWin.h"
#include "records/Social.h"

namespace features::friends {

/// What can be done with one friend.
class FriendMenuWin : public BaseEquipAlertWin {
 public:
  explicit FriendMenuWin(const Ref<FriendVO>& vo);

 private:
  /// A button that does this and closes the menu.
  void entry(Skin::Path path, Callback<> chosen);
};

}  // namespace features::friends
