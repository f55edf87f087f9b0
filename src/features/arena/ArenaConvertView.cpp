/*
 * Lists the prestige offers and keeps the list current after each exchange. A full update reads
 * all offers anew; an exchange renews just the offer taken, then draws the list and the prestige
 * again. A row's button opens the confirmation window, and the result returns through the model to
 * swopGoodUpdate().
 */
#include "features/arena/ArenaConvertView.h"

#include "features/arena/ArenaConvertSureView.h"
#include "game/state/Texts.h"
#include "game/state/arena/ArenaModel.h"
#include "game/state/goods/items/AllItemUtil.h"
#include "game/state/player/UserModel.h"
#include "game/state/rules/UIModelIDUtil.h"
#include "game/widgets/goods/Cells.h"
#include "game/widgets/highlight/UIModelGuideMgr.h"
#include "game/widgets/numbers/RollingNumber.h"

namespace features::arena {
namespace {

double ownPrestige() {
  return playerHas(PlayerAttributeKeys::PRESTIGE);
}

// The overall limit goes before the daily one, so an offer with both shows only what is left in
// all. An offer with neither shows no text.
std::string limitOf(const PrestigeOffer& offer) {
  constexpr int LeftToday = 3000, LeftInAll = 3001;
  if (offer.row->totalAmount > 0) return textOf(LeftInAll, offer.left());
  return offer.row->dailyAmount > 0 ? textOf(LeftToday, offer.left()) : "";
}

}  // namespace

void ArenaConvertRender::show(const PrestigeOffer& offer) {
  const RewardVO goods = offer.goods();
  const AllItemUtil::NameDesc words = AllItemUtil::getItemNameDesc(goods.type, goods.id, goods.num);
  goodsIn(skin(), "icon", goods);
  skin().text("nameTxt")->setHtmlText(colored(words.name, words.quality));
  skin().text("descTxt")->setHtmlText(words.desc);
  skin().text("amountTxt")->setHtmlText(limitOf(offer));
  priceIn(skin(), "price", PlayerAttributeKeys::PRESTIGE, offer.row->costPrestige);
  updateConvertButton();
}

void ArenaConvertRender::updateConvertButton() {
  // Only exactly 0 left bars the button; any other value passes, a negative one too. The prestige
  // needs to cover one piece.
  convertBtn()->setEnabled(row().left() != 0 && ownPrestige() >= row().row->costPrestige);
}

void ArenaConvertRender::convert() {
  Managers::windows().open<ArenaConvertSureView>(row().row);
}

void ArenaConvertView::updateView() {
  _offers = PrestigeOffer::all();
  showOffers();
  // Started after the offers are shown, because guideBtn() searches them and their rows.
  UIModelGuideMgr::instance().startGuide(this);
}

// Needs swopInfo to be set. The offer is found by its id and rebuilt from its row, which brings in
// the new counts. Once used up, it gives its place to its successor, or is erased if there is
// none. An id that is not in the list leads to a full update.
void ArenaConvertView::swopGoodUpdate() {
  const int taken = ArenaModel::instance()->swopInfo->swopId;
  const auto offer = std::ranges::find(_offers, taken, [](const auto& it) { return it.row->id; });
  if (offer == _offers.end()) return updateView();
  *offer = PrestigeOffer::of(offer->row);
  if (offer->isUsedUp()) {
    if (const std::optional<PrestigeOffer> next = offer->successor()) {
      *offer = *next;
    } else {
      _offers.erase(offer);
    }
  }
  showOffers();
}

void ArenaConvertView::showOffers() {
  rollingNumberIn(_skin, "prestigeTxt")->rollToValue(ownPrestige());
  // The whole list is handed over again, as the prestige just spent may put other offers out of
  // reach.
  _list->updateData(listOf(_offers));
  _skin.show("empty", _offers.empty());
}

Ref<Node> ArenaConvertView::guideBtn(const std::string& params) {
  const UIModelIDUtil::Sought sought = UIModelIDUtil::getUiParamsArr(params);
  for (int i = 0; i < std::ssize(_offers); ++i) {
    const RewardVO goods = _offers[i].goods();
    if (!sought.matches(goods.type, goods.id)) continue;
    // Row i shows offer i, so the index found in _offers also serves the list. The first match
    // wins.
    return revealRow<ArenaConvertRender>(_list, i)->convertBtn();
  }
  return nullptr;
}

}  // namespace features::arena
