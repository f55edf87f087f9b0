/*
 * Lets the player choose darts and arrows, priced in GOLDEN, and start a fight against the master.
 * Each weapon widget owns its count and reports every change; the window then reads both counts
 * again and redraws the bonuses and the total. The choice is handed on only in rise(), together
 * with a FreedomFight made beforehand.
 */
#include "features/estate/servants/RevoltWin.h"

#include "data/types/ConstantType.h"
#include "features/estate/DongfuRequests.h"
#include "features/estate/servants/Servitude.h"
#include "game/state/player/PlayerAttributeKeys.h"
#include "game/state/rules/ErrorCodeUtil.h"
#include "game/widgets/goods/Cells.h"

namespace features::estate {

RevoltReleaseComp::RevoltReleaseComp(int kind, Callback<> changed)
    : _kind(kind), _changed(std::move(changed)) {
  constexpr int AboutDarts = 1512, AboutArrows = 1513;
  const bool isDart = kind == DART;
  _skin.show(isDart ? "arrowBtn" : "dartBtn", false);
  _skin.button(isDart ? "dartBtn" : "arrowBtn", {this, &RevoltReleaseComp::addOne});
  // The kind doubles as the frame to stop at: 1 for darts, 2 for arrows.
  _skin.part("weapon")->gotoAndStop(kind);
  _skin.label("descTF", isDart ? AboutDarts : AboutArrows);
  updateWeapon(0);
}

int RevoltReleaseComp::getCost() const {
  return _count * constant(ConstantType::REVOLT_RELEASE);
}

void RevoltReleaseComp::updateWeapon(int count) {
  _count = count;
  _skin.text("countTF")->setText("x" + std::to_string(count));
  priceIn(_skin, "cost", PlayerAttributeKeys::GOLDEN, getCost());
  _changed();
}

void RevoltReleaseComp::addOne() {
  const int price = constant(ConstantType::REVOLT_RELEASE);
  if (!ErrorCodeUtil::handlerResourceError(PlayerAttributeKeys::GOLDEN, price)) return;
  const Ref<DongfuModel> model = DongfuModel::instance();
  const int used = _kind == DART ? model->dartTimes() : model->arrowTimes();
  // Weapons used earlier count towards the limit: with a limit of 10 and 7 used, the count can
  // reach 3, and further taps change nothing.
  if (_count + used < constant(ConstantType::MAX_REVOLT_WEAPON_COUNT)) updateWeapon(_count + 1);
}

RevoltWin::RevoltWin() : BaseEquipAlertWin("Dongfu.RevoltPanel") {
  constexpr int TotalCost = 1557;
  const Callback<> changed{this, &RevoltWin::showChoice};
  _panel.closeButton("closeBtn");
  _panel.button("revoltBtn", {this, &RevoltWin::rise});
  _panel.text("timesTF")->setText(revoltsLeftText());
  _panel.text("costDescTF")->setHtmlText(textOf(TotalCost));
  _darts = _panel.widget<RevoltReleaseComp>("darts", RevoltReleaseComp::DART, changed);
  _arrows = _panel.widget<RevoltReleaseComp>("arrows", RevoltReleaseComp::ARROW, changed);
  showChoice();
}

void RevoltWin::showChoice() {
  constexpr int ArrowBonus = 1543, DartBonus = 1544;
  // Each widget reports from its own constructor, before the window has stored it, so the first
  // calls find a null here. The call at the end of the window's constructor draws the first state.
  if (!_darts || !_arrows) return;
  const int percent = constant(ConstantType::DONGFU_REVOLT_PERCENT);
  _panel.text("dartTF")->setText(textOf(DartBonus, _darts->getWeaponCount() * percent));
  _panel.text("arrowTF")->setText(textOf(ArrowBonus, _arrows->getWeaponCount() * percent));
  priceIn(_panel, "total", PlayerAttributeKeys::GOLDEN, totalCost());
}

void RevoltWin::rise() {
  // Neither lambda captures the window, so both still work once it has closed.
  FreedomFight fight{.master = {},
                     .whenWon = [] { DongfuModel::instance()->resetMaster(); },
                     .leave = [] { SceneMgr::instance().back(); }};
  // Name and id are copied now, so that they outlast the resetMaster() of a won fight. With no
  // master record the opponent stays empty.
  if (const Ref<ServantVO> master = DongfuModel::instance()->master())
    fight.master = {master->name, master->playerId};
  revolt(_darts->getWeaponCount(), _arrows->getWeaponCount(),
         {fight, {this, &RevoltWin::close}, totalCost()});
}

}  // namespace features::estate
