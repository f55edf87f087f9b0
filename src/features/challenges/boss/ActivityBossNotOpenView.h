#pragma once

#include "game/Words.h"

namespace features::challenges {

/// Stands on the boss's scene while there is no boss, and names those who fought the last one best.
class ActivityBossNotOpenView : public View, public ICareData {
 public:
  ActivityBossNotOpenView();
  void updateData(const Topics& typeStack) override;

 private:
  static void openRules();

  Skin _skin{*this, "activity.bossNotOpenView"};
};

}  // namespace features::challenges
