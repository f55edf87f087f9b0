#pragma once

#include "game/widgets/frames/BaseEquipAlertWin.h"

namespace features::lineup {

/// Opens a formation card for silver or for gold. The price rises with every card that is open.
class ElementsActivateView : public BaseEquipAlertWin {
 public:
  explicit ElementsActivateView(int zhenfa);

 private:
  void offer(bool gold, int price, bool isAlone);
  void choose(bool gold);
  void confirm();

  const int _cardId;
  bool _withGold = false;
};

}  // namespace features::lineup
