/*
 * Draws one VIP level's pack as a list row and sells it. show() fills the row and leaves prices
 * and button to their own steps, which read the level through row(). A tap on the icon opens the
 * pack's contents, while the button goes through buy(), which checks again before it sends the
 * request.
 */
#include "features/shop/vip/VipLibaoRender.h"

#include "data/types/ConstantType.h"
#include "features/shop/vip/VipLibaoContentView.h"
#include "game/guide/GuideMgr.h"
#include "game/state/Texts.h"
#include "game/state/goods/items/AllItemUtil.h"
#include "game/state/player/PlayerAttributeKeys.h"
#include "game/state/rules/ErrorCodeUtil.h"
#include "game/state/rules/OpenLevelUtil.h"
#include "game/state/shop/ShopRequests.h"
#include "game/state/shop/VipUtil.h"
#include "game/widgets/goods/Cells.h"

namespace features::shop {

void VipLibaoRender::build() {
  // Taken from the skin before showPrices() can move the part.
  _salePriceX = skin().part("priceMC_1")->x();
  skin().button("buyBtn", {this, &VipLibaoRender::buy});
  showGoldIcon(skin(), "priceMC_0.goldIcon");
  showGoldIcon(skin(), "priceMC_1.goldIcon");
  cellIn(skin(), "itemImg");
  skin().onTap("itemImg", [this] { Managers::windows().open<VipLibaoContentView>(row()); });
}

void VipLibaoRender::show(const Ref<VIPConfig>& level) {
  const GoodsFacts pack = AllItemUtil::facts(ItemType::ITEM, level->giftId);
  // A level whose gift has no item config gets an invisible row; a later level with one makes it
  // visible again.
  skin().root()->setVisible(pack.cfg != nullptr);
  if (!pack.cfg) return;
  skin().text("nameTxt")->setHtmlText(pack.htmlName());
  skin().text("descTxt")->setHtmlText(pack.desc);
  cellIn(skin(), "itemImg")->setImgSource(ItemType::ITEM, level->giftId);
  showPrices();
  showButton();
}

void VipLibaoRender::showPrices() {
  const bool onSale = row()->price < row()->originalPrice;
  skin().text("priceMC_0.goldTxt")->setText(std::to_string(row()->originalPrice));
  skin()
      .text("priceMC_1.goldTxt")
      ->setHtmlText(priceText(PlayerAttributeKeys::GOLDEN, row()->price));
  skin().show("priceMC_0", onSale);
  // At 80 instead of 100 both prices show, each in its place. At 100 for 100 the first is hidden
  // and the second moves into its spot.
  skin().part("priceMC_1")->setX(onSale ? _salePriceX : skin().part("priceMC_0")->x());
}

void VipLibaoRender::showButton() {
  const bool soldOut = VipUtil::isSoldOut(*row()), allowed = VipUtil::level() >= row()->id;
  const Ref<Button> button = buyBtn();
  // A sold-out pack counts as enabled but takes no touch. For a player of VIP 3 the unsold pack of
  // level 4 is disabled and takes none either.
  button->setEnabled(soldOut || allowed);
  // Pale alone does not block the tap: buy() then runs its own opening check, with the text that
  // goes with it.
  button->setPale(!soldOut && !OpenLevelUtil::isOpened(ConstantType::VIP_LIBAO_OPEN, false));
  button->setSelected(soldOut);
  button->setTouchable(allowed && !soldOut);
  button->setTouchChildren(allowed && !soldOut);
}

void VipLibaoRender::buy() {
  constexpr int OpensAtText = 5502;
  const Ref<VIPConfig> level = row();
  if (!OpenLevelUtil::isOpened(ConstantType::VIP_LIBAO_OPEN, true, OpensAtText)) return;
  // True means that there is enough gold; otherwise neither the guide nor the request goes ahead.
  if (!ErrorCodeUtil::handlerResourceError(PlayerAttributeKeys::GOLDEN, level->price)) return;
  GuideMgr::instance().nextStep();
  requestVipGift(level->giftId);
}

}  // namespace features::shop
