#pragma once

#include "features/estate/servants/PunishComp.h"
#include "game/widgets/frames/BaseEquipAlertWin.h"

namespace features::estate {

/// One of the player's servants, who can be given orders or be let go.
class DongfuPunishPage : public BaseEquipAlertWin, public ICareData {
 public:
  explicit DongfuPunishPage(Ref<CellMemberVo> servant);
  void updateData(const Topics& typeStack) override;

 private:
  const Ref<CellMemberVo> _servant;
  const Ref<PunishSelectComp> _services = _panel.widget<PunishSelectComp>("services", _servant);
};

}  // namespace features::estate
