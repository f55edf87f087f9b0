/*
 * Builds the task page around its list, topic and renewal parts, then asks the server for the
 * tasks. The list must exist before topics arrive, as updateData passes them to it first.
 */
#include "features/alliance/buildings/tasks/AllianceTaskPage.h"

#include "features/alliance/buildings/tasks/AllianceTaskRefreshComp.h"
#include "game/state/Answer.h"
#include "net/commands/AllianceCmd.h"

namespace features::alliance {

void AllianceTaskPage::buildInside() {
  _tasks.emplace(_skin);
  _skin.widget<AllianceTaskTopicComp>("topic");
  _skin.widget<AllianceTaskRefreshComp>("renewal");
  request(AllianceCmd::GET_PLAYER_ALLIANCE_TASKS);
}

void AllianceTaskPage::updateData(const Topics& typeStack) {
  _tasks->updateData(typeStack);
  BuildingPage::updateData(typeStack);
}

}  // namespace features::alliance
