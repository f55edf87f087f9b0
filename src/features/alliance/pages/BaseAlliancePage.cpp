/*
 * Builds a page on its first refresh and leaves for the main scene once the player quits or the
 * alliance is dissolved.
 */
#include "features/alliance/pages/BaseAlliancePage.h"

#include "game/state/rules/OpenPageUtil.h"

namespace features::alliance {

void BaseAlliancePage::refresh(const Value&) {
  // The flag is set before build() runs, so a refresh from inside build() cannot build twice.
  if (!std::exchange(_isBuilt, true)) build();
}

void BaseAlliancePage::addMenu(int type) {
  addChild(make<AllianceMenuComp>(type));
}

void BaseAlliancePage::updateData(const Topics& typeStack) {
  if (typeStack.containsAny(
          {UpdateType::UPDATE_QUIT_ALLIANCE, UpdateType::UPDATE_ALLIANCE_DISSOLVE}))
    OpenPageUtil::openMainScene();
}

}  // namespace features::alliance
