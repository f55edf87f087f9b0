/*
 * Opens the welfare window and asks the server for its data. The list of targets is filled when
 * the answer's topic arrives; the grant part is a widget of its own that takes care of its own
 * topics.
 */
#include "features/alliance/buildings/welfare/AllianceWelfarePage.h"

#include "features/alliance/buildings/welfare/AllianceTargetRender.h"
#include "game/state/Answer.h"
#include "net/commands/AllianceCmd.h"

namespace features::alliance {

AllianceWelfarePage::AllianceWelfarePage() : BaseEquipAlertWin("Alliance.WelfarePanel") {
  _targets = listIn<AllianceTargetRender>(_panel, "targets");
  _panel.widget<AllianceTargetComp>("grant");
  _panel.closeButton("closeBtn");
  request(AllianceCmd::GET_WELFARE_INFO);
}

void AllianceWelfarePage::updateData(const Topics& typeStack) {
  if (typeStack.contains(UpdateType::UPDATE_ALLIANCE_WELFARE))
    _targets->updateData(listOf(AllianceUtil::getAllianceWelfareList()));
}

}  // namespace features::alliance
