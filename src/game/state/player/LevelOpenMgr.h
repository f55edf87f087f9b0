#pragma once

#include <map>

#include "game/Words.h"

namespace game {

/// Which features open at which level, from the level that the player logged in with.
class LevelOpenMgr : public Counted, public IManager {
 public:
  struct Feature {
    int id;            ///< its gate, and its `OpenLevelConfig`
    std::string desc;  ///< its name, as html
  };

  static LevelOpenMgr& instance() { return Managers::getInstance<LevelOpenMgr>(); }

  void init();
  /// In the order of their ids.
  std::vector<Feature> getOpenByLevel(int level) const;
  /// Goes to the feature, or to the main screen when it has no screen of its own. Checks no gate.
  void openViewById(int id);

  void cleanup() override { _byLevel.clear(); }

 private:
  std::map<int, std::vector<Feature>> _byLevel;
};

}  // namespace game
