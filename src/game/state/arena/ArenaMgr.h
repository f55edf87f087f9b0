#pragma once

#include "game/Words.h"

namespace game {

/// The one way into the arena.
class ArenaMgr : public Counted, public IManager {
 public:
  static ArenaMgr& instance() { return Managers::getInstance<ArenaMgr>(); }

  /// On a `pages::ArenaTab`, behind the arena's level. An arena that shows already keeps its tab,
  /// unless `forceRefresh` is set.
  void openArenaView(int type = 0, bool forceRefresh = false);
  void cleanup() override {}
};

}  // namespace game
