#pragma once

#include "features/souls/SoulLook.h"
#include "game/widgets/frames/BaseEquipAlertWin.h"

namespace features::souls {

/// Tells of one soul. Its mode, of `SoulInfoMode`, chooses the buttons.
class MuhonSoulInfoView : public BaseEquipAlertWin {
 public:
  MuhonSoulInfoView(const Ref<Muhon>& info, int type);

 private:
  void strengthen();
  void change();

  const SoulLook _look;
};

}  // namespace features::souls
