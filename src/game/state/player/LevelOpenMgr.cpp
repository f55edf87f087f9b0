/*
 * Lists the features whose gate level is not below the player's level at the time of init, grouped
 * by that level. The list is not updated as the player rises; init has to run again for that.
 */
#include "game/state/player/LevelOpenMgr.h"

#include "data/tables/Configs.h"
#include "game/state/Links.h"
#include "game/state/player/UserModel.h"

namespace game {

void LevelOpenMgr::init() {
  _byLevel.clear();
  const int level = playerLevel();
  auto features = LocalDataMgr::getAllCfgsByName<OpenLevelConfig>();
  std::ranges::sort(features, {}, [](const auto& feature) { return feature->id; });
  for (const auto& feature : features) {
    const auto gate = LocalDataMgr::getCfg<KeyConfig>(feature->id);
    // At level 10 a gate of 10 is kept and one of 9 is left out. As the features come sorted by
    // id, each level's list is in that order too.
    if (gate && gate->val >= level) _byLevel[gate->val].push_back({feature->id, feature->desc});
  }
}

std::vector<LevelOpenMgr::Feature> LevelOpenMgr::getOpenByLevel(int level) const {
  auto found = _byLevel.find(level);
  return found == _byLevel.end() ? std::vector<Feature>() : found->second;
}

void LevelOpenMgr::openViewById(int id) {
  links().jumpToFeature(id);
}

}  // namespace game
