/*
 * Shows a servant's card, name, level and remaining time, and orders COME_OUT when the button is
 * pressed.
 */
#include "features/estate/servants/ReleaseServantComp.h"

#include "features/estate/DongfuRequests.h"
#include "features/estate/servants/DongfuPunishPage.h"
#include "features/estate/servants/Servitude.h"
#include "game/state/Texts.h"
#include "game/widgets/goods/Cells.h"

namespace features::estate {

ReleaseServantComp::ReleaseServantComp(Ref<CellMemberVo> servant) : _servant(std::move(servant)) {
  constexpr int FreeIn = 1547;
  cellIn(_skin, "head")->setImgSource(ItemType::CARD, _servant->baseId);
  _skin.text("nameTF")->setText(_servant->name);
  _skin.text("levelTF")->setText(shortLevelText(_servant->level));
  _skin.label("descTF", FreeIn);
  _skin.button("releaseBtn", {this, &ReleaseServantComp::release});
  const double end = releaseTime(_servant->beInTime);
  // An end that has passed starts no countdown.
  if (end > Managers::maintimes().time()) _untilFree.start(end, _skin.text("timeTF"));
}

void ReleaseServantComp::release() {
  // No callback goes along, unlike in PunishComp, because the page closes at once, whatever comes
  // of the order.
  orderService({ServeType::COME_OUT, _servant});
  Managers::windows().close<DongfuPunishPage>();
}

}  // namespace features::estate
