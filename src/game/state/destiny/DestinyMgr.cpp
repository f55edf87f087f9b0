/*
 * Opens the destiny page, but only once the rule for its opening level allows it.
 */
#include "game/state/destiny/DestinyMgr.h"

#include "data/types/ConstantType.h"
#include "game/state/Pages.h"
#include "game/state/rules/OpenLevelUtil.h"

namespace game {

void DestinyMgr::openDestinyView() {
  if (OpenLevelUtil::isOpened(ConstantType::DESTINY_OPEN_ID)) pages::destiny.visit();
}

}  // namespace game
