/*
 * Tells a player short of gold how a recharge would help. The constructor settles once whether a
 * higher VIP level exists, and this choice decides the text, the second badge and the title of the
 * pack. Nothing is refreshed later, so the figures are those of the moment it opened.
 */
#include "game/dialogs/ErrorGoldView.h"

#include "game/state/goods/items/AllItemUtil.h"
#include "game/state/player/UserModel.h"
#include "game/state/shop/RechargeUtil.h"
#include "game/state/shop/VipUtil.h"
#include "game/widgets/lists/Lists.h"
#include "game/widgets/vip/ChargeItemBox.h"
#include "game/widgets/vip/VipTitles.h"
#include "ui/utilities/LayoutUtil.h"

namespace game {

ErrorGoldView::ErrorGoldView() {
  centreModal(*_skin.root());
  _skin.closeButton("close");
  _skin.button("charge", &ChargeUtil::openChargeMainView);

  const int level = VipUtil::level();
  // A missing row for the present level also counts as highest. This keeps showWayTo() from being
  // called without the row that it reads.
  const bool highest = !VipUtil::row() || !LocalDataMgr::getCfg<VIPConfig>(level + 1);
  addBadge("currentVip", level);
  highest ? showHighest() : showWayTo(level + 1);
  // At level 3 with a row for 4, the way and the title both speak of 4; without that row the title
  // stays at 3.
  showPack(highest ? level : level + 1);
}

void ErrorGoldView::addBadge(Skin::Path place, int level) {
  constexpr double Scale = 0.6;
  const Ref<VipItemComp> badge = _skin.widget<VipItemComp>(place);
  badge->setVip(level);
  badge->setScaleX(Scale);
  badge->setScaleY(Scale);
}

void ErrorGoldView::showWayTo(int nextLevel) {
  constexpr double Gap = 5;
  const double recharged = playerHas(PlayerAttributeKeys::RECHARGE_AMOUNT);
  // With 1000 required and 400 recharged so far, this shows 600.
  _skin.text("money")->setText(Value(VipUtil::row()->rechargeGolden - recharged).text());
  _skin.image("gold")->setSource(
      AllItemUtil::getItemSmallImgSource(ItemType::PROPERTY, PlayerAttributeKeys::GOLDEN));
  addBadge("nextVip", nextLevel);
  // Laid out last, once the amount and the badge have their contents.
  LayoutUtil::layOutMCs({_skin.part<Node>("gold"), _skin.part<Node>("money"),
                         _skin.part<Node>("txt3"), _skin.part<Node>("nextVip")},
                        Gap);
}

void ErrorGoldView::showHighest() {
  _skin.text("txt2")->setText("已是最高vip等级");
  _skin.show("txt3", false);
}

void ErrorGoldView::showPack(int titleLevel) {
  constexpr int Gap = 5;
  // The first recharge has a title of its own, which shows a multiple and ignores titleLevel.
  if (RechargeModel::instance()->playerRecharge->firstRecharge) {
    _skin.widget<VipFirstChargeItem>("vipTitle1")->setVip(RechargeUtil::firstRechargeMultiple());
  } else {
    _skin.widget<VipPrivilegeItemLibao>("vipTitle")->setVip(titleLevel);
  }
  hListIn<ChargeItemBox>(_skin, "pack", Gap)->updateData(listOf(VipUtil::getVipReward()));
}

}  // namespace game
