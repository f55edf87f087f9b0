#include "features/estate/servants/DongfuPunishPage.h"

#include "features/estate/DongfuRequests.h"
#include "features/estate/servants/Servitude.h"
#include "game/state/Texts.h"
#include "game/widgets/goods/Cells.h"

namespace features::estate {

DongfuPunishPage::DongfuPunishPage(Ref<CellMemberVo> servant)
    : BaseEquipAlertWin("Dongfu.PunishPanel"), _servant(std::move(servant)) {
  _panel.closeButton("closeBtn");
  showServant(_panel.in("release"));
  int kind = ServeType::PERFORMERS;
  for (const char* place : {"fazhan", "unsex", "shoe"})
    _services.push_back(_panel.in("services").widget<PunishComp>(place, kind++, _servant));
}

void DongfuPunishPage::showServant(const Skin& skin) {
  constexpr int FreeIn = 1547;
  cellIn(skin, "head")->setImgSource(ItemType::CARD, _servant->baseId);
  skin.text("nameTF")->setText(_servant->name);
  skin.text("levelTF")->setText(shortLevelText(_servant->level));
  skin.label("descTF", FreeIn);
  skin.button("releaseBtn", {this, &DongfuPunishPage::release});
  const double end = releaseTime(_servant->beInTime);
  if (end > Managers::maintimes().time()) _untilFree.start(end, skin.text("timeTF"));
}

void DongfuPunishPage::updateData(const Topics& typeStack) {
  if (!typeStack.contains(UpdateType::UPDATE_PUNISH_INFO)) return;
  const Ref<DongfuModel> model = DongfuModel::instance();
  if (model->isRun() && model->punishTarget()->playerId == _servant->playerId) return;
  for (const Ref<PunishComp>& service : _services) service->updateInfo();
}

void DongfuPunishPage::release() {
  orderService({ServeType::COME_OUT, _servant});
  close();
}

}  // namespace features::estate
