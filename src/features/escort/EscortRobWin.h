#pragma once

#include "game/state/escort/EscortUtil.h"
#include "game/widgets/frames/BaseEquipAlertWin.h"

namespace features::escort {

/// A caravan as it is now, and what robbing it would bring.
class EscortRobWin : public BaseEquipAlertWin, public ICareData {
 public:
  explicit EscortRobWin(double ownerId);
  void updateData(const Topics& typeStack) override;
  void destroy() override;

 private:
  void showCaravan();
  void showLoot();
  void attack();

  const double _ownerId;
  Ref<EscortPlayer> _caravan;
  Ref<EscortConfig> _kind;
};

}  // namespace features::escort
