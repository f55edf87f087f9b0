/*
 * Fills the page of a limited sale and handles buying. update turns the activity's offers into
 * SaleOffer rows with the remaining amounts already worked out, and ActivityShopComp draws a row
 * and sends the purchase. Drawing and buying share isSoldOut, so a pale button and a refused press
 * go together.
 */
#include "features/hall/sale/ActivityShopView.h"

#include "game/state/Answer.h"
#include "game/state/Texts.h"
#include "game/state/activities/ActivityRequests.h"
#include "game/state/activities/ActivityUtil.h"
#include "game/state/goods/items/AllItemUtil.h"
#include "game/state/player/PlayerAttributeKeys.h"
#include "game/state/player/UserModel.h"
#include "game/widgets/goods/Cells.h"
#include "game/widgets/lists/Lists.h"

namespace features::hall {

void ActivityShopView::build() {
  constexpr int DescText = 8520, GoldText = 8521;
  skin().label("txt1", DescText);
  skin().label("txt2", GoldText);
  update();
  countDown("times", ActivityUtil::getCountDownTime(*activity()));
}

void ActivityShopView::update() {
  skin().text("gold")->setText(Value(playerHas(PlayerAttributeKeys::GOLDEN)).text());
  const Ref<ActivityDetail> sale = activity();
  std::vector<SaleOffer> offers;
  for (const ActivityShopData& offer : ActivityShopDataUtil::activityShopDataArray(*sale)) {
    offers.push_back({offer, offer.personalLeft(*sale), {}});
    // An offer with gNum 0 has no server-wide stock and keeps commonLeft empty. For the others a
    // count below 0 is raised to 0, which isSoldOut recognises.
    if (offer.gNum != 0) offers.back().commonLeft = std::max(0, offer.commonLeft(*sale));
  }
  if (!offers.empty()) listIn<ActivityShopComp>(skin(), "list", 5)->updateData(listOf(offers));
}

bool ActivityShopComp::isSoldOut(const SaleOffer& sale) {
  // An empty commonLeft does not equal 0, so an offer without server-wide stock is limited by the
  // personal count alone.
  return sale.personalLeft == 0 || sale.commonLeft == 0;
}

void ActivityShopComp::build() {
  skin().button("btn", {this, &ActivityShopComp::buy});
}

void ActivityShopComp::show(const SaleOffer& sale) {
  const ActivityShopData& offer = sale.offer;
  const std::string own =
      sale.personalLeft > 0 ? std::to_string(sale.personalLeft) : colored("0", ColorType::RED);
  skin().text("pRemainNum")->setHtmlText("(个人剩余:" + own + ")");
  skin()
      .text("gRemainNum")
      ->setText(sale.commonLeft ? "(全服剩余:" + std::to_string(*sale.commonLeft) + ")" : "");
  skin().text("itemName")->setHtmlText(AllItemUtil::getItemName(offer.itemType, offer.id));
  skin().text("desc")->setHtmlText(AllItemUtil::getItemDesc(offer.itemType, offer.id, 1));
  priceIn(skin(), "price", offer.pType, offer.price);
  goodsIn(skin(), "cell", {offer.itemType, offer.id, 0});
  skin().button("btn")->setPale(isSoldOut(sale));
}

void ActivityShopComp::buy() {
  if (isSoldOut(row())) return TipsView::showTips("不能购买");
  ActivityRequests::buyOffer(row().offer);
}

}  // namespace features::hall
