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
  void showServant(const Skin& skin);
  void release();

  const Ref<CellMemberVo> _servant;
  std::vector<Ref<PunishComp>> _services;
  Countdown _untilFree;
};

}  // namespace features::estate
