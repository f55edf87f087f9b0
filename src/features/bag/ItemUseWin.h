#pragma once

#include "features/bag/BagRules.h"
#include "game/widgets/frames/BaseEquipAlertWin.h"
#include "game/widgets/inputs/CountChooser.h"

namespace features::bag {

/// Asks how many of a stack to use.
class ItemUseWin : public BaseEquipAlertWin {
 public:
  explicit ItemUseWin(Ref<UserItem> stack);

 private:
  void use();

  const Ref<UserItem> _stack;
  const Ref<CountChooser> _chooser = _panel.widget<CountChooser>("chooser");
};

}  // namespace features::bag
