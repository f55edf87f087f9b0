#pragma once

#include "game/Words.h"
#include "ui/players/EAnt.h"

namespace features::challenges {

/// Tells of the silver that an attack happened to find. A tap closes it.
class ActivityBossRandomRewardView : public Window {
 public:
  ActivityBossRandomRewardView();
  static void dismiss();

  /// Plays its animation anew.
  void updateEffect();

 private:
  Skin _skin{*this, "activity.bossRandomRewardView"};
  Ref<EAnt> _effect = _skin.widget<EAnt>("effect");
};

}  // namespace features::challenges
