/*
 * Asks for the first events of the log while the page is built, and lists them once their topic
 * arrives. The base page gets every batch of topics afterwards.
 */
#include "features/alliance/events/AllianceEventPage.h"

#include "features/alliance/events/AllianceEventRender.h"
#include "game/state/Answer.h"
#include "game/state/alliance/AllianceModel.h"
#include "net/commands/AllianceCmd.h"

namespace features::alliance {

void AllianceEventPage::build() {
  addMenu(AllianceMenuComp::SIDE_PAGE);
  _list = listIn<AllianceEventRender>(_skin, "list");
  request(AllianceCmd::LIST_ALLIANCE_EVENT, 0, AllianceConstant::MAX_PAGE_VISIBLE_COUNT);
}

void AllianceEventPage::updateData(const Topics& typeStack) {
  if (typeStack.contains(UpdateType::UPDATE_ALLIANCE_EVENT)) {
    // One copy serves both the rows and the "empty" sign, so the two agree.
    const AllianceModel::Events events = AllianceModel::instance()->eventList();
    _list->updateData(listOf(events));
    _skin.show("empty", events.empty());
  }
  BaseAlliancePage::updateData(typeStack);
}

}  // namespace features::alliance
