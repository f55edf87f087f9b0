/*
 * Asks `OpenLevelUtil` about consecutive ids: with the first two open and the third closed, the
 * count is 2.
 */
#include "game/state/goods/rules/Lookups.h"

#include "game/state/rules/OpenLevelUtil.h"

namespace game::lookups {

int gatesOpen(int level, int firstId, int count) {
  int open = 0;
  while (open < count && OpenLevelUtil::isOpen(level, firstId + open)) ++open;
  return open;
}

}  // namespace game::lookups
