#pragma once

#include "game/Words.h"

namespace features::login {

/// All game servers, with the one that the operator proposes above them. Choosing one closes it.
class SelectServerWin : public Window {
 public:
  SelectServerWin();

 private:
  void showServers();
  void choose(const Event& click);

  Skin _skin{*this, "SeleceServerView"};
};

}  // namespace features::login
