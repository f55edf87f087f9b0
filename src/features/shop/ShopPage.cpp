/*
 * Runs the shop scene: a header bar, background images and a tab control that holds the parts of
 * the shop. The tabs are made on the first refresh, and later ones only select another tab. Topics
 * are passed on to the tabs, and the topic of a moving recruit result also slides the header and
 * the buttons out. On leaving, the open tab is written into the page history.
 */
#include "features/shop/ShopPage.h"

#include "game/state/Pages.h"
#include "game/state/shop/RechargeUtil.h"
#include "game/widgets/Touches.h"
#include "game/widgets/recruit/RecruitOneBGView.h"

namespace features::shop {

ShopPage::ShopPage() {
  addChild(_bar);
  _skin.button("btn.rechargeBtn", &ChargeUtil::openChargeMainView);
}

std::vector<std::string> ShopPage::getPreloads(const Value&) {
  return {RecruitOneBGView::PATH, MARKET, BACKGROUND};
}

void ShopPage::refresh(const Value& sceneData) {
  constexpr int BackgroundTop = 33;
  if (!_tabCtrl) {
    _skin.background(BACKGROUND)->setY(BackgroundTop);
    _skin.in("shopBg").background(MARKET);
    _tabCtrl = _skin.widget<ShopTabCtrl>("pages", _skin);
  }
  const int tab = pages::shop.dataOf(sceneData).value_or(0);
  // Only the item and gift tabs can be asked for by number; other values, including the default 0,
  // lead to recruiting.
  _tabCtrl->selectIndex(
      tab == ShopTabCtrl::ITEM || tab == ShopTabCtrl::GIFT ? tab : ShopTabCtrl::RECRUIT);
  _tabCtrl->startGuide();  // for a jump from within the shop
}

std::vector<int> ShopPage::getMenuProxy(const Value&) {
  if (_tabCtrl) _tabCtrl->startGuide();  // only now does a jump from elsewhere find the scene open
  return {MenuParts::POST, MenuParts::MENU};
}

void ShopPage::updateData(const Topics& typeStack) {
  // A topic can arrive before the first refresh or after destroy, when there are no tabs.
  if (_tabCtrl) _tabCtrl->updateByType(typeStack);
  if (typeStack.contains(UpdateType::UPDATE_RECRUIT_RESULT_MOVE)) slideOut();
}

void ShopPage::destroy() {
  // The field is emptied before the history is written, so a second call finds no tabs and writes
  // nothing.
  if (const auto tabs = std::exchange(_tabCtrl, nullptr)) pages::shop.refreshHistory(tabs->tab());
  Scene::destroy();
}

/// Nothing comes back: the scene of the result replaces this one.
void ShopPage::slideOut() {
  constexpr double Above = -110;
  // Only the first call slides; a repeated topic changes nothing.
  if (std::exchange(_isSliding, true)) return;
  letTouchesThrough(*this);
  const Ref<Clip> buttons = _skin.part("btn");
  // The bar goes higher than the buttons by their height: with buttons 90 high, it ends at -200
  // and they at -110.
  RecruitView::slide(_bar, {x(), Above - buttons->height()});
  RecruitView::slide(buttons, {x(), Above});
}

}  // namespace features::shop
