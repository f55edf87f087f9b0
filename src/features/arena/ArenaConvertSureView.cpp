/*
 * Confirms an exchange: the goods are shown once, while the price follows the count in the
 * chooser. The count starts at 1 and is bounded by what the offer allows. Confirming sends the
 * offer's id with the chosen count.
 */
#include "features/arena/ArenaConvertSureView.h"

#include "features/arena/ArenaRequests.h"
#include "game/state/Texts.h"
#include "game/state/goods/items/AllItemUtil.h"
#include "game/state/player/PlayerAttributeKeys.h"
#include "game/state/rules/ErrorCodeUtil.h"
#include "game/widgets/goods/Cells.h"

namespace features::arena {

ArenaConvertSureView::ArenaConvertSureView(const Ref<PrestigeSwopConfig>& row)
    : BaseEquipAlertWin("arena.convertSureView"), _offer(PrestigeOffer::of(row)) {
  constexpr int Costs = 3006;
  _panel.closeButton("closeBtn");
  _panel.closeButton("cancelBtn");
  _panel.button("okBtn", {this, &ArenaConvertSureView::confirm});
  _panel.label("preDescTxt", Costs);
  showGoods();
  // The range is set before the count, so that the starting 1 is judged by this offer's limits.
  _chooser->setRange(1, _offer.maximum());
  _chooser->setCount(1);
}

void ArenaConvertSureView::showGoods() {
  constexpr int Exchange = 3004, Owned = 3005;
  const RewardVO goods = _offer.goods();
  const AllItemUtil::NameDesc words = AllItemUtil::getItemNameDesc(goods.type, goods.id);
  goodsIn(_panel, "icon", goods);
  _panel.text("nameTxt")->setHtmlText(textOf(Exchange, colored(words.name, words.quality)));
  _panel.text("countTxt")
      ->setHtmlText(textOf(Owned, AllItemUtil::getItemCount(goods.type, goods.id)));
}

void ArenaConvertSureView::showPrice(int count) {
  // The product is formed in double, so large values do not overflow an integer: 50000 times 50000
  // is 2500000000, beyond 32 signed bits.
  priceIn(_panel, "price", PlayerAttributeKeys::PRESTIGE, double(_offer.row->costPrestige) * count);
}

/// Only the price of one is tested here; the server decides on the whole.
void ArenaConvertSureView::confirm() {
  constexpr int WrongCount = 3003;
  // A count below 1 keeps the window open for another try. Past this point it closes, whether the
  // exchange was sent or the prestige fell short.
  if (_chooser->count() < 1) return TipsView::showTips(textOf(WrongCount));
  if (ErrorCodeUtil::handlerResourceError(PlayerAttributeKeys::PRESTIGE, _offer.row->costPrestige))
    swop(_offer.row->id, _chooser->count());
  close();
}

}  // namespace features::arena
