#pragma once

#include "game/state/goods/GoodsConfigs.h"
#include "ui/players/EAnt.h"

namespace features::plunder {

/// The cell of one chip, with how many the player has. One that is lacking calls for a robbery.
class RobChipItemBox : public View {
 public:
  RobChipItemBox();
  void update(const Ref<TreasureChipConfig>& chip);

 private:
  void showHint(bool isLacking);
  void touched();

  const Skin _skin{*this, "Rob.ChipBox"};
  const Ref<EAnt> _hint = _skin.widget<EAnt>("hint");
  Ref<TreasureChipConfig> _chip;
};

}  // namespace features::plunder
