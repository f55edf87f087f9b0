#pragma once

#include "game/Words.h"

namespace game {

class DestinyMgr : public Counted, public IManager {
 public:
  static DestinyMgr& instance() { return Managers::getInstance<DestinyMgr>(); }

  /// Or tells the player at which level it opens.
  void openDestinyView();

  void cleanup() override {}
};

}  // namespace game
