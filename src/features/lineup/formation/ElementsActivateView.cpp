/*
 * Sells one locked card for silver or gold, at a price set by how many cards are open. The
 * constructor lays out the options and preselects one, `choose` records the currency, and
 * `confirm` looks the price up again before it requests the opening.
 */
#include "features/lineup/formation/ElementsActivateView.h"

#include "game/state/goods/GoodsConfigs.h"
#include "game/state/goods/heroes/HeroModel.h"
#include "game/state/goods/heroes/HeroRequests.h"
#include "game/state/player/PlayerAttributeKeys.h"
#include "game/state/rules/ErrorCodeUtil.h"
#include "game/widgets/goods/Cells.h"

namespace features::lineup {

namespace {

/// The n-th opening costs what the n-th card's row says, whichever card it opens.
Ref<ZhenFaCardConfig> nextPrice() {
  // With three cards open the price is in row 4.
  const int opened = static_cast<int>(HeroModel::instance()->elementsOpenIds().size());
  return LocalDataMgr::getCfg<ZhenFaCardConfig>(opened + 1);
}

int currencyOf(bool gold) {
  return gold ? PlayerAttributeKeys::GOLDEN : PlayerAttributeKeys::SILVER;
}

}  // namespace

ElementsActivateView::ElementsActivateView(int zhenfa)
    : BaseEquipAlertWin("battle.elementsActivateView"), _cardId(zhenfa) {
  _panel.button("okBtn", {this, &ElementsActivateView::confirm});
  _panel.closeButton("cancelBtn");
  const Ref<ZhenFaCardConfig> price = nextPrice();
  // Without a price row both prices are 0 and both options are hidden.
  const int gold = price ? price->costGold : 0, silver = price ? price->costSilver : 0;
  offer(false, silver, gold <= 0);
  offer(true, gold, silver <= 0);
  // Gold is preselected just when silver is not offered; with both on offer, silver is.
  choose(gold > 0 && silver <= 0);
}

/// Silver stands above gold; an option that is alone moves to the middle.
void ElementsActivateView::offer(bool gold, int price, bool isAlone) {
  const Skin option = _panel.in(gold ? "goldMC" : "silverMC");
  const Ref<Clip>& root = option.root();
  // With a height of 80, silver alone moves down 40 and gold alone moves up 40.
  if (isAlone) root->setY(root->y() + root->height() / (gold ? -2 : 2));
  root->setVisible(price > 0);
  priceIn(option, "cost", currencyOf(gold), price);
  option.button("btn", {this, &ElementsActivateView::choose, gold});
}

void ElementsActivateView::choose(bool gold) {
  _withGold = gold;
  _panel.button("goldMC.btn")->setSelected(gold);
  _panel.button("silverMC.btn")->setSelected(!gold);
}

void ElementsActivateView::confirm() {
  const Ref<ZhenFaCardConfig> price = nextPrice();
  // Despite the name, a true result is what lets the request go. The window closes either way.
  if (price && ErrorCodeUtil::handlerResourceError(currencyOf(_withGold),
                                                   _withGold ? price->costGold : price->costSilver))
    HeroRequests::openFormationCard(_cardId, _withGold);
  close();
}

}  // namespace features::lineup
