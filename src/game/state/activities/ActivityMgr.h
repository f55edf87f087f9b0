#pragma once

#include "game/Words.h"

namespace game {

/// The one way to the world boss.
class ActivityMgr : public Counted, public IManager {
 public:
  static ActivityMgr& instance() { return Managers::getInstance<ActivityMgr>(); }

  /// Behind the boss's level. While its window is open, the scene waits for the boss's state.
  void openBossActivityView();
  void cleanup() override {}
};

}  // namespace game
