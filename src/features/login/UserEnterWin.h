#pragma once

#include "game/Words.h"

namespace features::login {

/// The first window in which the player acts: it shows the account and the chosen server, and lets
/// the player in.
class UserEnterWin : public Window, public ICareData {
 public:
  UserEnterWin();
  void updateData(const Topics& typeStack) override;

 private:
  void showAccount();
  void showServer();

  Skin _skin{*this, "MainView"};
};

}  // namespace features::login
