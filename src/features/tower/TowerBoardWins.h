#pragma once

#include "game/state/tower/TowerUtil.h"
#include "game/widgets/frames/BaseEquipAlertWin.h"
#include "game/widgets/lists/Lists.h"

namespace features::tower {

/// Base of the windows that have a tab for each kind of tower.
class TowerKindsWin : public BaseEquipAlertWin {
 public:
  void tabClicked(const Ref<TowerConfig>& kind);

 protected:
  /// Marks the tab in the place of that kind.
  TowerKindsWin(const std::string& skinName, int type);
  virtual void showKind(int type) = 0;

 private:
  const Ref<HList> _tabs;
};

/// The best climbers.
class TowerRankWin : public TowerKindsWin, public ICareData {
 public:
  TowerRankWin();
  void updateData(const Topics& typeStack) override;

 private:
  void showKind(int type) final;
};

/// The score that each place on the board earns.
class TowerRewardRuleWin : public TowerKindsWin {
 public:
  TowerRewardRuleWin();

 private:
  static constexpr int FirstKind = 1;
  void showKind(int type) final;
};

}  // namespace features::tower
