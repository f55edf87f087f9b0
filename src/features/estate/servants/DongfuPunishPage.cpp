/*
 * Shows one servant with the release and service widgets, and redraws the services on
 * UPDATE_PUNISH_INFO unless this servant is the target of a running punishment.
 */
#include "features/estate/servants/DongfuPunishPage.h"

#include "features/estate/servants/ReleaseServantComp.h"
#include "game/state/estate/DongfuModel.h"

namespace features::estate {

DongfuPunishPage::DongfuPunishPage(Ref<CellMemberVo> servant)
    : BaseEquipAlertWin("Dongfu.PunishPanel"), _servant(std::move(servant)) {
  _panel.closeButton("closeBtn");
  _panel.widget<ReleaseServantComp>("release", _servant);
}

void DongfuPunishPage::updateData(const Topics& typeStack) {
  if (!typeStack.contains(UpdateType::UPDATE_PUNISH_INFO)) return;
  const Ref<DongfuModel> model = DongfuModel::instance();
  // The order matters: punishTarget() is dereferenced only while isRun() holds.
  if (model->isRun() && model->punishTarget()->playerId == _servant->playerId) return;
  _services->updatePunish();
}

}  // namespace features::estate
