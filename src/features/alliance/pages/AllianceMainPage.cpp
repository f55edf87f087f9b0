/*
 * Puts the main page together on its first refresh: figures, map and menu first, then the requests
 * whose answers come back as topics. Each topic goes to both parts, so build() must have filled
 * the two optionals before updateData() is called. The rescue button starts hidden, appears with
 * the first servant list that is not empty, and stays.
 */
#include "features/alliance/pages/AllianceMainPage.h"

#include "features/alliance/rescue/AllianceSaveWin.h"
#include "game/state/Answer.h"
#include "game/state/alliance/AllianceModel.h"
#include "net/commands/AllianceCmd.h"

namespace features::alliance {

void AllianceMainPage::build() {
  _info.emplace(_skin);
  _map.emplace(_skin);
  _skin.button("saveBtn", [] { Managers::windows().open<AllianceSaveWin>(); })->setVisible(false);
  addMenu();
  CmdReqMgr::instance().cmdReqCheck(AllianceCmd::GET_PLAYER_ALLIANCE_TASKS);
  CmdReqMgr::instance().cmdReqCheck(AllianceCmd::GET_DEITYBEAST_INFO);
  request(AllianceCmd::LIST_ENSLAVE_MEMBERS);
}

void AllianceMainPage::updateData(const Topics& typeStack) {
  _info->updateData(typeStack);
  _map->updateData(typeStack);
  if (typeStack.contains(UpdateType::UPDATE_ALLIANCE_SERVANT_LIST) &&
      !AllianceModel::instance()->servantList().empty())
    _skin.show("saveBtn", true);
  BaseAlliancePage::updateData(typeStack);
}

}  // namespace features::alliance
