#pragma once

#include "game/widgets/frames/BaseEquipAlertWin.h"
#include "game/widgets/inputs/TabBar.h"

namespace features::lineup {

/// A card in the picker. A tap chooses it, or offers to open it while it is locked.
class ElementsQueueRender : public Counted {
 public:
  explicit ElementsQueueRender(Skin part);

  /// 0 where there is no card.
  void setData(int cardId);
  void updateStatus();

 private:
  void press() const;

  const Skin _skin;
  int _cardId = 0;
  bool _isMarked = false;  // lags behind the choice while that is a locked card
};

/// Picks the formation card of a column: a tab for each front element, a cell for each back one.
/// The choice lives in `HeroModel`, where the editor follows it.
class ChangeElementsView : public BaseEquipAlertWin, public ICareData {
 public:
  /// For that column, on the tab of that element.
  ChangeElementsView(int index, int type);

  void updateData(const Topics& typeStack) override;

 private:
  static constexpr int ELEMENTS_COUNT = 5;

  void showTab(int tab);
  void confirm();

  const int _column;
  Ref<TabBar> _tabs;
  std::vector<Ref<ElementsQueueRender>> _cells;
};

}  // namespace features::lineup
