#pragma once

#include "game/state/estate/DongfuConfigs.h"
#include "records/FightReport.h"

namespace features::estate {

/// A fight of the maze or a conquest: replay, result window, one scene back, a toast. It holds all
/// that this takes, because the fight's scene destroys the page that asked.
struct EstateFight {
  enum : int { MAZE = 1, CONQUEST };

  int type = MAZE;
  std::string wonTip, lostTip;  ///< an empty one is not shown
  Ref<HuntTreasureConfig> step = {};

  void play(const Ref<FightReport>& report) const;
  /// What the result windows call a fight of that type, as html; empty for an unknown one.
  static std::string titleOf(int type);
};

/// What confirming any of the result windows does.
void leaveResult(Window& window, Callback<> followUp);

}  // namespace features::estate
