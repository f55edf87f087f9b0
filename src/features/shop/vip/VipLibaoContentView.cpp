/*
 * Fills a window with the contents of the pack that belongs to the given VIP level, looked up once
 * by its giftId on opening.
 */
#include "features/shop/vip/VipLibaoContentView.h"

#include "game/state/shop/VipUtil.h"
#include "game/widgets/lists/Lists.h"
#include "game/widgets/vip/VipLibaoInfoRender.h"

namespace features::shop {

VipLibaoContentView::VipLibaoContentView(const Ref<VIPConfig>& vipCfg)
    : BaseEquipAlertWin("vip.getLibaoView") {
  _panel.closeButton("closeBtn");
  listIn<VipLibaoInfoRender>(_panel, "list", 0)
      ->updateData(listOf(VipUtil::contentsOf(vipCfg->giftId)));
}

}  // namespace features::shop
