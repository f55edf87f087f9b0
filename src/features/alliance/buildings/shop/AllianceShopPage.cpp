#include "features/alliance/buildings/shop/AllianceShopPage.h"

#include "features/alliance/buildings/BuildingRules.h"
#include "features/alliance/buildings/BuildingTexts.h"
#include "features/alliance/buildings/shop/AllianceShopRender.h"
#include "game/state/Answer.h"

namespace features::alliance {

void AllianceShopPage::buildInside() {
  _snap.list = listIn<AllianceSnapRender>(_skin, "snapList");
  _shop.list = listIn<AllianceShopRender>(_skin, "shopList");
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
  const bool isSale = _tabs->selectIndex() == AllianceShopType::SNAP_TAB;
  const int level = levelOf(BuildingType::ALLIANCE_SHOP);
  Shelf& shelf = isSale ? _snap : _shop;
  shelf.fill(isSale ? articlesOnSale()
                    : AllianceUtil::getShopItemsByType(AllianceShopType::PERSON, level));
  _snap.list->setVisible(isSale);
  _shop.list->setVisible(!isSale);
  _skin.show("empty", shelf.articles.empty());
  _skin.show("timeBg", isSale);
  _skin.show("cdTF", isSale);
  isSale ? countDownSale() : _renewal.stop();
}

void AllianceShopPage::showPurchases() {
  const Ref<AllianceModel> model = AllianceModel::instance();
  _snap.redraw(std::exchange(model->updateSnapId, 0));
  _shop.redraw(std::exchange(model->updateShopId, 0));
}

void AllianceShopPage::countDownSale() {
  constexpr int nextSaleIn = 2523;
  _renewal.start(AllianceUtil::getSnapCountDownTime(), timeLeftIn(_skin.text("cdTF"), nextSaleIn),
                 {this, &AllianceShopPage::changeTab, int{AllianceShopType::SNAP_TAB}});
}

AllianceShopPage::Articles AllianceShopPage::articlesOnSale() {
  Articles articles;
  for (const auto& [id, sold] :
       AllianceModel::instance()->getShopListByType(AllianceShopType::SNAP_TAB)) {
    if (auto article = LocalDataMgr::getCfg<AllianceShopConfig>(id)) articles.push_back(article);
  }
  return articles;
}

void AllianceShopPage::Shelf::fill(Articles stock) {
  articles = std::move(stock);
  list->updateData(listOf(articles));
}

void AllianceShopPage::Shelf::redraw(int articleId) const {
  const auto found = std::ranges::find(articles, articleId, &AllianceShopConfig::id);
  if (found != articles.end())
    list->updateItem(static_cast<int>(found - articles.begin()), box(*found));
}

}  // namespace features::alliance
