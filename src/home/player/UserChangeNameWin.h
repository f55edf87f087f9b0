#pragma once

#include "game/widgets/inputs/InputText.h"

namespace home {

/// A new name for gold. Whether the player has the gold, and the name is free, the server decides.
class UserChangeNameWin : public Window {
 public:
  UserChangeNameWin();

 private:
  void rename();

  Skin _skin{*this, "User.ChangeNameWin"};
  const Ref<InputText> _input = inputIn(_skin, "inputName");
};

}  // namespace home
