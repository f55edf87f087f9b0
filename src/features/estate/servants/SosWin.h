#pragma once

#include "game/widgets/frames/BaseEquipAlertWin.h"
#include "game/widgets/lists/Lists.h"

namespace features::estate {

/// The friends whom a servant can call for help.
class SosWin : public BaseEquipAlertWin, public ICareData {
 public:
  SosWin();
  void updateData(const Topics& typeStack) override;

 private:
  void showFriends();

  const Ref<VList> _list;
};

}  // namespace features::estate
