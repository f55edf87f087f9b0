#pragma once

#include "game/widgets/frames/BaseEquipAlertWin.h"
#include "game/widgets/inputs/TabBar.h"

namespace features::lineup {

/// Picks the formation card of a column: a tab for each front element, a cell for each back one.
/// The choice lives in `HeroModel`, where the editor follows it.
class ChangeElementsView : public BaseEquipAlertWin, public ICareData {
 public:
  /// For that column, on the tab of that element.
  ChangeElementsView(int index, int type);

  void updateData(const Topics& typeStack) override;

 private:
  static constexpr int ELEMENTS_COUNT = 5;

  Skin cell(int index) const;
  void showTab(int tab);
  void showCards();
  void cellTapped(int index);
  void confirm();

  const int _column;
  Ref<TabBar> _tabs;
  std::vector<int> _cards;  // of the tab; 0 where there is none
  int _marked = 0;          // lags behind the choice while that is a locked card
};

}  // namespace features::lineup
