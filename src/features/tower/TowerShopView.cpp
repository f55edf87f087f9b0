/*
 * Runs the score shop as a list of offers, each with its goods, price, remaining count and a
 * button that buys one. A purchase only sends a request; the list is made again when the swop or
 * tower info topic arrives, and the score when the player's attributes change. Each new list comes
 * from the counts in the model, so a sold-out row can give way to another of its type.
 */
#include "features/tower/TowerShopView.h"

#include "features/tower/TowerOffers.h"
#include "features/tower/TowerRequests.h"
#include "features/tower/TowerScene.h"
#include "game/state/Texts.h"
#include "game/state/goods/items/AllItemUtil.h"
#include "game/state/goods/rewards/RewardsUtil.h"
#include "game/state/player/PlayerAttributeKeys.h"
#include "game/state/player/UserModel.h"
#include "game/widgets/goods/Cells.h"
#include "game/widgets/icons/IconItem.h"
#include "game/widgets/lists/Lists.h"

namespace features::tower {
namespace {

class TowerShopItem : public ListRow<TowerOffer> {
 public:
  TowerShopItem() : ListRow("towerShop.TowerShopItem") {}

 private:
  void build() override {
    skin().button("convertBtn", {this, &TowerShopItem::convert});
    _priceIcon = skin().widget<SmallItemImg>("priceIcon");
  }
  // The offer is read at the touch, because build wires the button before any offer is at hand.
  void convert() { swopOne(row().config->id); }

  void show(const TowerOffer& offer) override {
    constexpr int LeftToday = 19042, LeftInAll = 19043;
    const RewardVO price = RewardsUtil::firstOf(offer.config->costGoods);
    const std::optional<int> left = offer.remaining();
    showGoods(RewardsUtil::firstOf(offer.config->goods));
    showPrice(price);
    // The test on totalAmount follows the order in remaining(), so the words fit the number: 6
    // left of a total limit reads as left in all, even if the row has a daily limit too. Without a
    // limit the text is blank.
    skin()
        .text("amountTxt")
        ->setHtmlText(left ? textOf(offer.config->totalAmount > 0 ? LeftInAll : LeftToday, *left)
                           : "");
    // An empty optional is unequal to 0, so an offer without a limit depends on the price alone,
    // while a remaining count of 0 disables the button. Owning exactly the price is enough.
    skin()
        .button("convertBtn")
        ->setEnabled(left != 0 &&
                     AllItemUtil::getItemCount(price.type, price.id, false) >= price.num);
  }

  void showGoods(const RewardVO& goods) {
    const AllItemUtil::NameDesc words =
        AllItemUtil::getItemNameDesc(goods.type, goods.id, goods.num);
    skin().text("nameTxt")->setHtmlText(colored(words.name, words.quality));
    skin().text("descTxt")->setHtmlText(words.desc);
    goodsIn(skin(), "icon", goods);
  }

  void showPrice(const RewardVO& price) {
    skin().text("baoDescTxt")->setHtmlText(AllItemUtil::getItemName(price.type, price.id) + ":");
    _priceIcon->updateImg(price.type, price.id);
    // A price in a player attribute and a price in goods take different helpers; the second is
    // also given the number owned.
    skin()
        .text("baoNumTxt")
        ->setHtmlText(
            price.type == ItemType::PROPERTY
                ? priceText(price.id, price.num)
                : costText(price.num, AllItemUtil::getItemCount(price.type, price.id, false)));
  }

  Ref<SmallItemImg> _priceIcon;
};

}  // namespace

TowerShopView::TowerShopView() : BaseEquipAlertWin("towerShop.TowerShopView") {
  constexpr int OwnScore = 19040;
  _panel.closeButton("closeBtn");
  _panel.label("descTxt", OwnScore);
  _panel.widget<SmallItemImg>("scoreIcon")
      ->updateImg(ItemType::PROPERTY, PlayerAttributeKeys::TOWER_SCORE);
  showScore();
  showOffers();
}

void TowerShopView::updateData(const Topics& typeStack) {
  if (typeStack.contains(UpdateType::UPDATE_PLAYER_ATTRIBUTES)) showScore();
  if (typeStack.containsAny({UpdateType::UPDATE_TOWER_SWOP_GOODS,
                             UpdateType::UPDATE_GET_TOWER_INFO}))  // after a second answer
    showOffers();
}

void TowerShopView::showScore() {
  _panel.text("numTxt")->setText(ownScore());
}

void TowerShopView::showOffers() {
  const int level = playerLevel();
  // listOffers takes the rows by value and sorts its own copy, so the order of the stored configs
  // does not change.
  const auto offers = listOffers(LocalDataMgr::getAllCfgsByName<TowerSwopConfig>(),
                                 TowerModel::instance()->playerTower()->swopInfo, toInt32(level));
  listIn<TowerShopItem>(_panel, "list", 5)->updateData(listOf(offers));
}

}  // namespace features::tower
