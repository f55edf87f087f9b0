/*
 * Assembles a building's page from title, menu and the subclass's inside. When the model has no
 * mySelf yet, build requests the member list, and updateData calls ownTitleArrived once it comes.
 */
#include "features/alliance/buildings/BuildingPage.h"

#include "game/state/Answer.h"
#include "game/state/alliance/AllianceModel.h"
#include "net/commands/AllianceCmd.h"

namespace features::alliance {

void BuildingPage::build() {
  addChild(make<AllianceTitleComp>(_kind));
  addMenu(_kind);
  _awaitsOwnTitle = !AllianceModel::instance()->mySelf();
  if (_awaitsOwnTitle) request(AllianceCmd::LIST_ALLIANCE_MEMBER_INFO);
  buildInside();
}

void BuildingPage::updateData(const Topics& typeStack) {
  if (_awaitsOwnTitle && typeStack.contains(UpdateType::UPDATE_ALLIANCE_MEMBER_LIST)) {
    // Cleared so that later member list updates don't call ownTitleArrived again.
    _awaitsOwnTitle = false;
    ownTitleArrived();
  }
  BaseAlliancePage::updateData(typeStack);
}

}  // namespace features::alliance
