/*
 * Feeds chosen cards to the hero for silver. The choice lives in Food, shared with the selection
 * window, and updateSelectInfo redraws the slots, the price and the preview from it. After
 * strengthen has sent the request, the answer reaches strengthUp, which launches the cards'
 * flight; foodArrived then empties the slots and starts the effect. effectEnded clears the choice
 * and draws the raised hero.
 */
#include "features/heroes/StrengthRoleView.h"

#include "features/heroes/Food.h"
#include "features/heroes/Growth.h"
#include "features/heroes/StrengthRoleSelectView.h"
#include "game/guide/GuideMgr.h"
#include "game/guide/GuidedPart.h"
#include "game/state/Texts.h"
#include "game/state/goods/heroes/HeroRequests.h"
#include "game/state/goods/rules/HeroUtil.h"
#include "game/state/player/PlayerAttributeKeys.h"
#include "game/state/rules/QuickGuideUtil.h"
#include "game/widgets/goods/Cells.h"

namespace features::heroes {

namespace {

void tellWhereToGetCards() {
  QuickGuideUtil::openLevelQuickGuideView(QuickGuideType::NONE_CARD, QuickGuideType::NONE_CARD);
}

}  // namespace

StrengthRoleView::StrengthRoleView(const Skin& panel, Ref<Hero> hero)
    : StrengthTab(panel, "roleMC_0", std::move(hero)),
      _flight(_skin.widget<SnapshotFlight>("flight",
                                           Callback<>{this, &StrengthRoleView::foodArrived})) {
  _skin.button("bottomMC.strengthBtn", {this, &StrengthRoleView::strengthen});
  _skin.button("bottomMC.autoAddBtn", {this, &StrengthRoleView::autoAdd});
  for (std::size_t i = 0; i < Food::MAX_COUNT; ++i) {
    const Skin& slot = _slots.emplace_back(_skin.in("bottomMC.goodMC_" + std::to_string(i)));
    slot.root()->on(PointerEvent::Click, {this, &StrengthRoleView::chooseFood});
    _blink->join(slot.part<Node>("addMC"));
  }
}

void StrengthRoleView::show(const Ref<Hero>& hero) {
  StrengthTab::show(hero);
  _blink->start();
}

void StrengthRoleView::close() {
  // Asked before the base class closes the tab. If the effect was cut short, its ending is run
  // here, or the eaten cards would stay chosen.
  const bool wasPlaying = _effect->playing();
  StrengthTab::close();
  if (wasPlaying) effectEnded();
}

void StrengthRoleView::redraw() {
  showHero();
  updateSelectInfo();
  initView();
}

void StrengthRoleView::updateSelectInfo() {
  // Comes first because the slots, the total and the preview all read the choice that this may
  // change.
  Food::keepFitFor(_hero->id);
  showFood(Food::chosen());
  // One number is both the price and the experience: food worth 300 costs 300 silver and gives 300
  // experience.
  const int total = Food::total();
  _skin.text("bottomMC.useMC.silverTxt")
      ->setHtmlText(priceText(PlayerAttributeKeys::SILVER, total));
  _skin.text("bottomMC.useMC.expTxt")->setText(std::to_string(total));

  // A hero at full level previews no gain even with food chosen, though the price is still shown.
  const bool previews = total != 0 && !HeroUtil::cardFullLevel(_hero);
  previews ? showPreview(total, HeroUtil::cardExpGetToLevel(_hero, total))
           : showPreview(0, _hero->level);
  setPreviewBlinks(previews);
  // strengthen repeats these checks and tells the player the reason.
  _skin.button("bottomMC.strengthBtn")->setPale(total == 0 || Growth::levelObstacle(_hero));
}

void StrengthRoleView::showFood(const std::vector<double>& cardIds) {
  for (std::size_t i = 0; i < _slots.size(); ++i) {
    // With 2 cards chosen, slots 0 and 1 are filled and the rest show the add mark. A chosen card
    // that the model no longer has also leaves its slot empty.
    const Ref<Hero> card =
        i < cardIds.size() ? HeroModel::instance()->getHeroById(cardIds[i]) : nullptr;
    const Ref<Grid> cell = cellIn(_slots[i], "cell");
    if (card) cell->setImgSource(ItemType::CARD, card->base);
    cell->setVisible(card != nullptr);
    _slots[i].show("addMC", !card);
  }
}

void StrengthRoleView::chooseFood() {
  // Tells destroy to leave the choice alone, as the selection window goes on with it.
  _keepsFood = true;
  const Heroes candidates = StrengthRoleSelectView::getList(_hero->id);
  if (candidates.empty()) return tellWhereToGetCards();
  Managers::windows().open<StrengthRoleSelectView>(_hero, candidates);
}

void StrengthRoleView::autoAdd() {
  if (isBusy()) return;
  GuideMgr::instance().nextStep();
  Food::chooseWeakest(_hero->id);
  // Nothing chosen even now means that no card was found to add.
  if (Food::chosen().empty()) tellWhereToGetCards();
  updateSelectInfo();
}

void StrengthRoleView::strengthen() {
  constexpr int NoFoodText = 1006;
  if (isBusy()) return;
  // The guide moves on even if one of the checks below ends the attempt.
  GuideMgr::instance().nextStep();
  // The level is checked before the food, so a hero that cannot rise is told so even with empty
  // slots. Silver comes last, as its price depends on the food.
  if (const auto obstacle = Growth::levelObstacle(_hero)) return TipsView::showTips(*obstacle);
  if (Food::chosen().empty()) return TipsView::showTips(textOf(NoFoodText));
  if (affords(PlayerAttributeKeys::SILVER, Food::total()))
    HeroRequests::feed(_hero->id, Food::chosen());
}

void StrengthRoleView::strengthUp(const Ref<Hero>& hero) {
  // The new record is taken even if a flight is still under way; only a second launch is held
  // back.
  takeRisen(hero);
  if (_flight->flying()) return;
  std::vector<Ref<Node>> cells;
  for (const Skin& slot : _slots) {
    // showFood hides the cell of an empty slot, so the visible cells are the cards being eaten.
    if (const Ref<Grid> cell = cellIn(slot, "cell"); cell->visible()) cells.push_back(cell);
  }
  _flight->launch(cells);
}

void StrengthRoleView::foodArrived() {
  // Empties only the slots on screen; Food keeps the choice until effectEnded.
  showFood({});
  _effect->startUnlessPlaying();
}

void StrengthRoleView::effectEnded() {
  // Must precede redraw, which would otherwise fill the slots with the eaten cards again.
  Food::clear();
  HeroModel::instance()->strengthRoleSelect();  // the player may be choosing again already
  redraw();
}

Ref<Node> StrengthRoleView::switchFun(const std::string& key, const std::string&) {
  return guidedPart(_skin, key,
                    {{GuideStep::key(2, 15), "bottomMC.autoAddBtn"},
                     {GuideStep::key(2, 16), "bottomMC.strengthBtn"}});
}

void StrengthRoleView::destroy() {
  // Clears the choice unless chooseFood asked to keep it. The exchange makes a second call leave
  // Food alone, when another window may be using it.
  if (!std::exchange(_keepsFood, true)) Food::clear();
  StrengthTab::destroy();
}

}  // namespace features::heroes
