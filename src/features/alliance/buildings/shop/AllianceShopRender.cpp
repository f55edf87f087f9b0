/*
 * Draws one article per row for either tab. The base class fills in the goods and sends the
 * purchase under its own tab number, while the derived rows add price and limits and decide
 * whether the button works. The shop's row heeds only the player's own limit; the sale's row heeds
 * the shared stock as well.
 */
#include "features/alliance/buildings/shop/AllianceShopRender.h"

#include "features/alliance/AllianceRequests.h"
#include "features/alliance/buildings/BuildingRules.h"
#include "game/state/Texts.h"
#include "game/state/goods/items/AllItemUtil.h"
#include "game/state/goods/rewards/RewardsUtil.h"
#include "game/state/player/PlayerAttributeKeys.h"
#include "game/widgets/goods/Cells.h"

namespace features::alliance {

void AllianceBaseShopRender::build() {
  skin().button("swopBtn", {this, &AllianceBaseShopRender::swop});
}

void AllianceBaseShopRender::show(const Ref<AllianceShopConfig>& article) {
  // Only the first of the article's goods is pictured, named and counted.
  goodsHandler(RewardsUtil::firstOf(article->goods));
  updateInfo(*article);
}

void AllianceBaseShopRender::goodsHandler(const RewardVO& goods) {
  goodsIn(skin(), "icon", goods);
  skin().text("nameTF")->setHtmlText(AllItemUtil::getItemName(goods.type, goods.id));
  skin().text("countTF")->setText(std::to_string(goods.num));
}

void AllianceBaseShopRender::swop() {
  // A row without an article buys nothing. The tab goes along with the id to tell the server which
  // list the article is from.
  if (row()) requestArticle(_tab, row()->id);
}

AllianceShopRender::AllianceShopRender()
    : AllianceBaseShopRender("Alliance.AllianceShopComp", AllianceShopType::PERSON_TAB) {}

void AllianceShopRender::updateInfo(const AllianceShopConfig& article) {
  constexpr int Price = 2506, ShopLevel = 2507;
  skin()
      .text("contributeTF")
      ->setHtmlText(
          textOf(Price, priceText(PlayerAttributeKeys::CONTRIBUTION, article.costContribute)));
  skin().text("lvTF")->setText(textOf(ShopLevel, article.level));
  // Until the player's own member record is there, the row ends after price and level, and the
  // button stays as it was. The page redraws every row through ownTitleArrived.
  if (!AllianceModel::instance()->mySelf()) return;
  skin().text("amountTF")->setText(textOf(PURCHASES_LEFT, purchasesLeft(article)));
  skin().button("swopBtn")->setEnabled(purchasesLeft(article) > 0);
}

AllianceSnapRender::AllianceSnapRender()
    : AllianceBaseShopRender("Alliance.AllianceSnapComp", AllianceShopType::SNAP_TAB) {}

void AllianceSnapRender::updateInfo(const AllianceShopConfig& article) {
  constexpr int Price = 2509, Stock = 2510;
  skin()
      .text("contributeTF")
      ->setHtmlText(
          textOf(Price, priceText(PlayerAttributeKeys::CONTRIBUTION, article.costContribute)));
  skin().text("leftTF")->setText(textOf(PURCHASES_LEFT, purchasesLeft(article)));
  skin().text("amountTF")->setText(textOf(Stock, stockLeft(article)));
  // Both limits must leave something: with 3 purchases left but a stock of 0 the button is off.
  skin().button("swopBtn")->setEnabled(purchasesLeft(article) > 0 && stockLeft(article) > 0);
}

}  // namespace features::alliance
