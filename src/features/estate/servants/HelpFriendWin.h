#pragma once

#include "game/widgets/frames/BaseEquipAlertWin.h"

namespace features::estate {

/// A friend's call for help, open for ten seconds. It stays with the call that it shows, whatever
/// comes in meanwhile.
class HelpFriendWin : public BaseEquipAlertWin {
 public:
  HelpFriendWin();

 private:
  void showTimeLeft(double left);
  void help();
  void refuse();

  const double _friendId;
  const std::string _enemyName;
  Countdown _countdown;
};

}  // namespace features::estate
