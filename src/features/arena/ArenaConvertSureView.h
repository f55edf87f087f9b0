#pragma once

#include "game/state/arena/PrestigeOffer.h"
#include "game/widgets/frames/BaseEquipAlertWin.h"
#include "game/widgets/inputs/CountChooser.h"

namespace features::arena {

/// Asks how often an offer of the prestige shop is to be taken.
class ArenaConvertSureView : public BaseEquipAlertWin {
 public:
  explicit ArenaConvertSureView(const Ref<PrestigeSwopConfig>& row);

 private:
  void showGoods();
  void showPrice(int count);
  void confirm();

  const PrestigeOffer _offer;
  const Ref<CountChooser> _chooser =
      _panel.widget<CountChooser>("chooser", Callback<int>{this, &ArenaConvertSureView::showPrice});
};

}  // namespace features::arena
