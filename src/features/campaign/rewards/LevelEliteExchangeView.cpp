/*
 * Shows the offers that elite stars buy, one list row for each StarSwopConfig, and sends an
 * exchange request when a row's button is pressed. A row works out its price, the player's stars
 * and the exchanges left from DungeonModel each time it is filled. Pressing the button changes
 * nothing here by itself: the list is filled again once UPDATE_LOAD_SWOP_INFO arrives. A guide can
 * ask for the button of the offer whose first goods match its parameters.
 */
#include "features/campaign/rewards/LevelEliteExchangeView.h"

#include "features/campaign/CampaignRules.h"
#include "features/campaign/DungeonRequests.h"
#include "game/state/Texts.h"
#include "game/state/goods/rewards/RewardsUtil.h"
#include "game/state/rules/UIModelIDUtil.h"
#include "game/widgets/goods/Cells.h"
#include "game/widgets/lists/Lists.h"

namespace features::campaign {

namespace {

constexpr int OfferGap = 5;

// Floored at 0, so a dailyAmount of 5 with 7 already used gives 0, not -2, and the test for 0 in
// show still holds.
int exchangesLeft(const StarSwopConfig& offer) {
  return std::max(offer.dailyAmount - DungeonModel::ins()->getEliteStarGiftValue(offer.id), 0);
}

std::string exchangesLeftText(const StarSwopConfig& offer) {
  constexpr int TotalLabel = 12002, DailyLabel = 12003, LabelAndCount = 12004;
  return textOf(LabelAndCount, textOf(offer.totalAmount != 0 ? TotalLabel : DailyLabel),
                exchangesLeft(offer));
}

class LevelExchangeComp : public ListRow<Ref<StarSwopConfig>> {
 public:
  LevelExchangeComp() : ListRow("Level.ExchangeComp") {}
  Ref<Node> exchangeBtn() { return row() ? skin().part<Node>("exchange") : nullptr; }

 private:
  void build() override { skin().button("exchange", {this, &LevelExchangeComp::exchange}); }
  void exchange() { DungeonRequests::exchangeStars(row()->id); }

  void show(const Ref<StarSwopConfig>& offer) override {
    const Ref<PlayerDungeon> player = DungeonModel::ins()->playerDungeonVO();
    // Without a player record the stars count as 0, so an offer that costs any stars is shown
    // pale.
    const int stars = player ? player->eliteStars : 0;
    const RewardVO goods = RewardsUtil::firstOf(offer->goods);
    const Ref<RewardData> about = RewardsUtil::getRewardDataByTypeAndID(goods.id, goods.type);
    goodsIn(skin(), "cell", goods);
    skin().text("itemName")->setHtmlText(about ? about->name : "");
    skin().text("desc")->setHtmlText(about ? about->desc : "");
    skin().text("starNum")->setHtmlText(costText(offer->costStar, stars));
    skin().text("changeTimes")->setHtmlText(exchangesLeftText(*offer));
    // With a cost of 10, 9 stars make the button pale and 10 do not. exchange() repeats neither
    // test.
    skin().button("exchange")->setPale(exchangesLeft(*offer) == 0 || stars < offer->costStar);
  }
};

}  // namespace

LevelEliteExchangeView::LevelEliteExchangeView()
    : _list(listIn<LevelExchangeComp>(_skin, "list", OfferGap)) {
  centreModal(*_skin.root());
  _skin.closeButton("close");
  showOffers();
}

void LevelEliteExchangeView::updateData(const Topics& typeStack) {
  if (typeStack.contains(UpdateType::UPDATE_LOAD_SWOP_INFO)) showOffers();
}

void LevelEliteExchangeView::showOffers() {
  _list->updateData(listOf(LocalDataMgr::getAllCfgsByName<StarSwopConfig>()));
}

Ref<Node> LevelEliteExchangeView::guideBtn(const std::string& params) {
  const UIModelIDUtil::Sought sought = UIModelIDUtil::getUiParamsArr(params);
  const auto offers = LocalDataMgr::getAllCfgsByName<StarSwopConfig>();
  // The position found here serves as the list index below. That holds because showOffers fills
  // the list from the same table, neither sorted nor filtered; a change of order there must be
  // made here too.
  const auto found = std::ranges::find_if(offers, [&](const Ref<StarSwopConfig>& offer) {
    const RewardVO goods = RewardsUtil::firstOf(offer->goods);
    return sought.matches(goods.type, goods.id);
  });
  if (found == offers.end()) return nullptr;
  const int index = static_cast<int>(found - offers.begin());
  _list->accessItem(index);
  _list->checkItems();
  const auto row = _list->getItem(index).as<LevelExchangeComp>();
  return row ? row->exchangeBtn() : nullptr;
}

}  // namespace features::campaign
