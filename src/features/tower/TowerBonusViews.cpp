/*
 * Runs the two scenes in which the player picks a bonus: one bought with stars during a run, the
 * other free of cost at its start. Both send the choice through TowerBonusScene::choose() and are
 * left through goOn(), either when the model reports the choice as made or when the player agrees
 * to go on without one. A refusal comes back through the callback that travels with the request.
 */
#include "features/tower/TowerBonusViews.h"

#include "features/tower/TowerRequests.h"
#include "game/state/Pages.h"
#include "game/state/Texts.h"

namespace features::tower {
namespace {

/// One bonus on offer.
class TowerAttributeComp : public ListRow<Ref<TowerAttribute>> {
 public:
  TowerAttributeComp() : ListRow("Tower.AttributeComp") {}

 private:
  void build() override {
    for (const Bonus& bonus : Bonuses)
      skin().button(bonus.button, {this, &TowerAttributeComp::buy});
  }

  void show(const Ref<TowerAttribute>& offer) override {
    const int stars = TowerModel::instance()->playerTower()->stars;
    setVisible(true);
    skin().text("starNum")->setHtmlText(costText(offer->costStar, stars));
    skin().text("perTxt")->setText(plus(offer->value) + "%");
    for (const Bonus& bonus : Bonuses) {
      // The card has a button and an emblem for every attribute, and only the pair whose key
      // matches the offer is shown.
      skin().show(bonus.button, bonus.key == offer->key);
      skin().button(bonus.button)->setPale(offer->costStar > stars);
      skin().show(std::string(bonus.button) + "Emblem", bonus.key == offer->key);
    }
  }

  // A slot without an offer hides its whole card, so show() has to make it visible again.
  void showNothing() override { setVisible(false); }
  void buy() { owner<TowerBonusScene>()->choose(row()->key, row()->value); }
};

}  // namespace

void TowerBonusScene::choose(int key, int percent) {
  chooseBonus({key, percent, {this, &TowerBonusScene::refused}});
}

void TowerBonusScene::updateData(const Topics& typeStack) {
  // The base updates first, since goOn() may leave the scene.
  TowerRunScene::updateData(typeStack);
  if (typeStack.contains(UpdateType::UPDATE_SELECT_TEMP_ATTRIBUTE)) goOn();
}

void TowerBonusScene::refused() {
  constexpr int GoOnWithout = 19047;
  offerToGoOn(GoOnWithout, {AFlagType::SURE, AFlagType::CANCLE});
}

void TowerBonusScene::offerToGoOn(int textId, const AlertFlags& answers) {
  Managers::alerts().show(textOf(textId), answers, {this, &TowerBonusScene::answered},
                          {.modalAble = true});
}

void TowerBonusScene::answered(int flag) {
  // Any other answer keeps the player here to choose again.
  if (flag == AFlagType::SURE) goOn();
}

void TowerTemporaryView::build(const Value&) {
  constexpr int Health = 19034, Attack = 19035, Defence = 19036, Stars = 19037, Unspent = 19038,
                Passed = 19039, NothingToBuy = 19046;
  labelTexts(_skin, 2, {Health, Attack, Defence, Stars, Unspent});
  _skin.text("passLv")->setHtmlText(textOf(Passed, run().layer));
  showRun();

  auto& offers = TowerModel::instance()->towerAttributeArr;
  std::ranges::stable_sort(offers, {}, &TowerAttribute::costStar);  // requests count in this order
  _cards = slotsIn<TowerAttributeComp>(_skin, {"offer1", "offer2", "offer3"});
  _cards->setDataProvider(listOf(offers));
  // The offers are sorted by cost, so the first is the cheapest. If costs are 3, 6 and 9 and the
  // player has 2 stars, nothing can be bought, and the notice has a single answer, which leads on.
  if (offers.empty() || offers.front()->costStar > run().stars)
    offerToGoOn(NothingToBuy, {AFlagType::SURE});
}

void TowerAttributeView::build(const Value&) {
  constexpr int BestStars = 19012, Choose = 19013, Health = 19014, Attack = 19015, Defence = 19016;
  const auto& owned = TowerModel::instance()->attributeArr;
  // All the buttons offer the same percentage, that of the first entry in the model; the choice is
  // only which attribute gets it. Without an entry it is 0.
  const int percent = owned.empty() ? 0 : owned.front()->value;
  labelTexts(_skin, 1, {BestStars, Choose, Health, Attack, Defence});
  _skin.text("starNum")->setText(std::to_string(run().maxStars));
  _skin.text("addPer")->setText(std::to_string(percent) + "%");
  for (const Bonus& bonus : Bonuses)
    _skin.button(bonus.button, {this, &TowerAttributeView::choose, bonus.key, percent});
}

/// Not by the front scene, whose button would lead here again.
void TowerAttributeView::goOn() {
  pages::towerFight.visit();
}

}  // namespace features::tower
