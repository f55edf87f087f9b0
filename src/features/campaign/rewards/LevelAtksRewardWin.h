/*
 * Holds the result of a sweep and the window that shows it; the window keeps just the bonus for
 * the step after closing.
 */
#pragma once

#include "game/state/goods/rewards/RewardData.h"

namespace features::campaign {

/// What a sweep has brought.
struct SweepResult {
  int fights, mode, pointId;
  double exp;
  Gains gains, bonus;
};

class LevelAtksRewardWin : public Window {
 public:
  explicit LevelAtksRewardWin(const SweepResult& sweep);

 private:
  void showGains(const SweepResult& sweep);
  void confirm();

  const Gains _bonus;
  const Skin _skin{*this, "Level.AtksRewardWin"};
};

}  // namespace features::campaign
