/*
 * Visits the arena page on the given tab if its opening level is reached, and otherwise leaves the
 * page alone.
 */
#include "game/state/arena/ArenaMgr.h"

#include "data/types/ConstantType.h"
#include "game/state/Pages.h"
#include "game/state/rules/OpenLevelUtil.h"

namespace game {

void ArenaMgr::openArenaView(int type, bool forceRefresh) {
  if (OpenLevelUtil::isOpened(ConstantType::ARENA_OPEN_LEVEL))
    pages::arena.visit(type, {.forceRefresh = forceRefresh});
}

}  // namespace game
