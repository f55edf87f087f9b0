/*
 * Turns a robot's row into the heroes of a lineup, one for each monster id that is not 0.
 */
#include "game/state/arena/RobotUtil.h"

#include "core/utilities/Split.h"
#include "game/state/goods/rules/Lookups.h"

namespace game {

Heroes RobotUtil::robArenaHeros(int robotId) {
  const auto robot = LocalDataMgr::getCfg<RobotConfig>(robotId);
  if (!robot) return {};
  Heroes heroes;
  int slot = 0;
  for (const int monsterId : splitIntegers(robot->monsterIds)) {
    // Zeros are counted too and leave gaps: entries 5, 0, 7 fill slots 1 and 3.
    ++slot;
    if (monsterId == 0) continue;
    auto hero = make<Hero>();
    hero->id = hero->index = hero->position = slot;
    hero->base = monsterId;
    hero->level = robot->dynamicLevel == 1 ? lookups::playerLevel() + 1 : robot->level;
    heroes.push_back(hero);
  }
  return heroes;
}

}  // namespace game
