/*
 * Runs the shop's two tabs in one skin. Choosing the sale only sends a request, and its shelf is
 * filled when a topic of the shop list or the alliance arrives; choosing the other tab fills its
 * shelf at once. Such a topic fills just the chosen shelf, while a purchase is passed to both.
 */
#include "features/alliance/buildings/shop/AllianceShopPage.h"

#include "game/state/Answer.h"
#include "net/commands/AllianceCmd.h"

namespace features::alliance {

void AllianceShopPage::buildInside() {
  _snap.emplace(_skin,
                Callback<>{this, &AllianceShopPage::changeTab, int{AllianceShopType::SNAP_TAB}});
  _shop.emplace(_skin);
  _tabs = tabsIn(_skin, {"snapBtn", "shopBtn"}, {this, &AllianceShopPage::changeTab});
  _tabs->select(AllianceShopType::SNAP_TAB);
}

void AllianceShopPage::updateData(const Topics& typeStack) {
  if (typeStack.containsAny(
          {UpdateType::UPDATE_ALLIANCE_SHOP_LIST, UpdateType::UPDATE_ALLIANCE_MAIN_INFO}))
    showChosenTab();
  if (typeStack.contains(UpdateType::UPDATE_ALLIANCE_SWOP)) showPurchases();
  BuildingPage::updateData(typeStack);
}

/// Others buy from the sale too, so it shows only once the server has told of it anew.
void AllianceShopPage::changeTab(int tab) {
  if (tab == AllianceShopType::SNAP_TAB) return request(AllianceCmd::GET_ALLIANCE_SHOP_INFO);
  CmdReqMgr::instance().cmdReqCheck(AllianceCmd::GET_ALLIANCE_SHOP_INFO);
  showChosenTab();
}

void AllianceShopPage::showChosenTab() {
  if (_tabs->selectIndex() == AllianceShopType::SNAP_TAB) {
    // Hiding a shelf leaves the "empty" part as it was; the update that follows sets it for the
    // new tab.
    _shop->removeFromStage();
    _snap->update();
  } else {
    _snap->removeFromStage();
    _shop->update();
  }
}

void AllianceShopPage::showPurchases() {
  // Each shelf takes its own id from the model, so the one without a purchase looks for id 0.
  _snap->updateSingle();
  _shop->updateSingle();
}

/// What may be bought goes by it.
void AllianceShopPage::ownTitleArrived() {
  _snap->redrawAll();
  _shop->redrawAll();
}

}  // namespace features::alliance
