/*
 * Keeps the articles of each tab and puts them into that tab's list. A full update replaces the
 * stored articles and shows the list, whereas a single purchase redraws one row, found by its id.
 * The sale's shelf also runs the countdown to the next sale and calls back to the page when it
 * ends.
 */
#include "features/alliance/buildings/shop/AllianceShopViews.h"

#include "features/alliance/buildings/BuildingRules.h"
#include "features/alliance/buildings/BuildingTexts.h"
#include "features/alliance/buildings/shop/AllianceShopRender.h"

namespace features::alliance {

ShopShelf::ShopShelf(Skin panel, Ref<VList> list)
    : _panel(std::move(panel)), _list(std::move(list)) {
  // Hidden until it is stocked, because both lists lie in the same panel.
  _list->setVisible(false);
}

void ShopShelf::show(Articles articles) {
  _articles = std::move(articles);
  redrawAll();
  _list->setVisible(true);
  // Both shelves write this one part, so the last one shown decides it.
  _panel.show("empty", _articles.empty());
}

void ShopShelf::redraw(int articleId) const {
  // The place in the stored articles is the row's place in the list: with ids 11, 12 and 15,
  // article 15 is row 2. An id that is not there changes nothing.
  const auto found = std::ranges::find(_articles, articleId, &AllianceShopConfig::id);
  if (found != _articles.end())
    _list->updateItem(static_cast<int>(found - _articles.begin()), box(*found));
}

AllianceShopView::AllianceShopView(const Skin& panel)
    : ShopShelf(panel, listIn<AllianceShopRender>(panel, "shopList")) {}

void AllianceShopView::update() {
  const int level = levelOf(BuildingType::ALLIANCE_SHOP);
  show(AllianceUtil::getShopItemsByType(AllianceShopType::PERSON, level));
}

void AllianceShopView::updateSingle() {
  // Taking the id leaves 0 behind, so a later topic does not redraw the same article again.
  redraw(std::exchange(AllianceModel::instance()->updateShopId, 0));
}

AllianceSnapView::AllianceSnapView(const Skin& panel, Callback<> saleOver)
    : ShopShelf(panel, listIn<AllianceSnapRender>(panel, "snapList")),
      _saleOver(std::move(saleOver)) {}

void AllianceSnapView::update() {
  Articles articles;
  for (const auto& [id, sold] :
       AllianceModel::instance()->getShopListByType(AllianceShopType::SNAP_TAB)) {
    // An id that the table lacks gets no row.
    if (auto article = LocalDataMgr::getCfg<AllianceShopConfig>(id)) articles.push_back(article);
  }
  show(std::move(articles));
  updateCountDown();
}

void AllianceSnapView::updateSingle() {
  redraw(std::exchange(AllianceModel::instance()->updateSnapId, 0));
}

void AllianceSnapView::removeFromStage() {
  ShopShelf::removeFromStage();
  // The time belongs to the sale alone, so it stops and hides with it.
  _renewal.stop();
  showTime(false);
}

void AllianceSnapView::updateCountDown() {
  constexpr int NextSaleIn = 2523;
  showTime(true);
  _renewal.start(AllianceUtil::getSnapCountDownTime(), timeLeftIn(_panel.text("cdTF"), NextSaleIn),
                 _saleOver);
}

void AllianceSnapView::showTime(bool shown) const {
  for (const char* part : {"timeBg", "cdTF"}) _panel.show(part, shown);
}

}  // namespace features::alliance
