#include "features/alliance/pages/BaseAlliancePage.h"

#include "game/state/rules/OpenPageUtil.h"

namespace features::alliance {

void BaseAlliancePage::refresh(const Value&) {
  if (!std::exchange(_isBuilt, true)) build();
}

Ref<AllianceMenuComp> BaseAlliancePage::addMenu(int type) {
  auto menu = make<AllianceMenuComp>(type);
  addChild(menu);
  return menu;
}

void BaseAlliancePage::updateData(const Topics& typeStack) {
  if (typeStack.containsAny(
          {UpdateType::UPDATE_QUIT_ALLIANCE, UpdateType::UPDATE_ALLIANCE_DISSOLVE}))
    OpenPageUtil::openMainScene();
}

}  // namespace features::alliance
