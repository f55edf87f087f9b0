#pragma once

#include "fight/replay/FightMand.h"
#include "fight/replay/panel/FightBars.h"
#include "fight/replay/panel/TeamAngerUI.h"

namespace fight {

/// What lies over the scene while a report plays: the bars, the team gauges and a feature's own
/// panels. Its own views are made by the first fight that shows them, and kept.
class FightUI final : public Counted, public IDestroy {
 public:
  void init(const FightMand& mand);
  void clear();
  void destroy() override;

  void updateRound(int round);
  void updateQuickGrade(int grade);
  void updateChllgAnger(int value);
  void updateDefenAnger(int value);
  void teamAngerBroken(int troop);
  /// A hit that the troop dealt; `dmg` is below 0 for damage.
  void updateDamage(int troopType, double dmg);

 private:
  Ref<FightTopView> _topView;
  Ref<FightBtnView> _btmView;
  Ref<ChllgAngerUI> _chllgAngerUI;
  Ref<DefenAngerUI> _defenAngerUI;
  std::vector<Ref<Gui>> _businessUIList;
};

}  // namespace fight
