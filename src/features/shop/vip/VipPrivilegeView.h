#pragma once

#include "game/widgets/frames/BaseEquipAlertWin.h"
#include "game/widgets/lists/HSingleList.h"
#include "game/widgets/vip/VipTitles.h"

namespace features::shop {

/// The VIP ladder: how far the player has come, and a page a level with its privileges and pack.
class VipPrivilegeView : public BaseEquipAlertWin, public ICareData {
 public:
  VipPrivilegeView();

  void updateData(const Topics& typeStack) override;

 private:
  void showProgress(int level);
  void turn(int by);
  void turned() { select(_pages->currentIndex()); }
  void select(int level);

  const Ref<VipTitle> _privilegesTitle = _panel.widget<VipPrivilegeItemTequan>("vipMC2");
  const Ref<VipTitle> _packTitle = _panel.widget<VipPrivilegeItemLibao>("vipDescMC");
  Ref<HSingleList> _pages;
  int _selected = -1;
};

}  // namespace features::shop
