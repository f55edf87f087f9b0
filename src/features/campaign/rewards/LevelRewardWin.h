#pragma once

#include "game/state/goods/rewards/RewardData.h"

namespace features::campaign {

/// The bonus goods of an attack or a sweep.
class LevelRewardWin : public Window {
 public:
  LevelRewardWin(const Gains& gains, Callback<> callBack);

 private:
  void confirm();

  const Callback<> _callBack;
  const Skin _skin{*this, "Level.RewardWin"};
};

}  // namespace features::campaign
