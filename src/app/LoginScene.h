#pragma once

#include "game/Words.h"

namespace app {

/// What lies behind the windows of the login.
class LoginScene : public Scene {
 public:
  LoginScene();
};

}  // namespace app
