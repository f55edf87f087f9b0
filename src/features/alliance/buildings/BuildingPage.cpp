#include "features/alliance/buildings/BuildingPage.h"

#include "game/state/Answer.h"
#include "game/state/alliance/AllianceModel.h"
#include "net/commands/AllianceCmd.h"

namespace features::alliance {

void BuildingPage::build() {
  _title = make<AllianceTitleComp>(_kind);
  addChild(_title);
  _menu = addMenu(_kind);
  _awaitsOwnTitle = !AllianceModel::instance()->mySelf();
  if (_awaitsOwnTitle) request(AllianceCmd::LIST_ALLIANCE_MEMBER_INFO);
  buildInside();
}

void BuildingPage::updateData(const Topics& typeStack) {
  _title->updateData(typeStack);
  if (_awaitsOwnTitle && typeStack.contains(UpdateType::UPDATE_ALLIANCE_MEMBER_LIST)) {
    _awaitsOwnTitle = false;
    _title->showLevel();
    _menu->updateData(typeStack);
    ownTitleArrived();
  }
  BaseAlliancePage::updateData(typeStack);
}

}  // namespace features::alliance
