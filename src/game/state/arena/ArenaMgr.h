#pragma once

#include "game/Words.h"

namespace game {

/// The one way into the arena.
class ArenaMgr : public Counted, public IManager {
 public:
  static ArenaMgr& instance() { return Managers::getInstance<ArenaMgr>(); }

  /// On a `pages::ArenaTab`, behind the arena's level. An arena that shows already keeps its tab.
  void openArenaView(int type = 0);
  void cleanup() override {}
};

}  // namespace game
