#pragma once

#include "game/Words.h"

namespace features::gifts {

/// The gifts for logging in on seven days in a row. Its rows change only by their own claims.
class LoginGiftWin : public Window {
 public:
  LoginGiftWin();

 private:
  Skin _skin{*this, "Activity.LoginGiftView"};
};

}  // namespace features::gifts
