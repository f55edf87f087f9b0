/*
 * Shows a hero before and after its next rank and carries the rise from click to final picture.
 * rankUp() checks and sends the request; the response launches copies of the cost cells, their
 * arrival starts the light effect, and the end of that rereads the hero. Clicks and changes of
 * goods are ignored while flight or effect runs, so the old card and costs stay in view until
 * then.
 */
#include "features/heroes/HeroPhaseView.h"

#include "features/heroes/Growth.h"
#include "features/heroes/PhaseRender.h"
#include "features/heroes/PhaseRoleView.h"
#include "game/guide/GuideMgr.h"
#include "game/guide/GuidedPart.h"
#include "game/state/Answer.h"
#include "game/state/Texts.h"
#include "game/state/goods/GoodsConfigs.h"
#include "game/state/goods/heroes/HeroModel.h"
#include "game/state/goods/heroes/HeroRequests.h"
#include "game/state/goods/items/AllItemUtil.h"
#include "game/state/goods/rules/HeroUtil.h"
#include "game/state/goods/rules/PropertyChangeUtil.h"
#include "game/state/player/PlayerAttributeKeys.h"
#include "game/state/rules/ErrorCodeUtil.h"
#include "game/state/rules/QuickGuideUtil.h"
#include "game/widgets/lists/Lists.h"

namespace features::heroes {

void HeroPhaseView::build() {
  _skin.button("phaseBtn", {this, &HeroPhaseView::rankUp});
  _skin.button("titleItem.backBtn", {this, &HeroPhaseView::back});
  _costs = stripIn<PhaseRender>(_skin, "rollItem.costs", CELL_GAP);
  _flight = _skin.widget<SnapshotFlight>("flight", Callback<>{this, &HeroPhaseView::costsArrived});
  updateInfo();
  initView();
}

void HeroPhaseView::updateInfo() {
  // The preview is a clone, so adding a rank leaves the real hero untouched. At the top rank there
  // is no next row, and the second card gets null.
  const Ref<Hero> after = HeroUtil::getPhaseConfig(_hero) ? HeroUtil::heroClone(_hero) : nullptr;
  if (after) ++after->ranks;
  PhaseRoleView(_skin.in("infoItem.infoMC_0"), 0).setInfo(_hero);
  PhaseRoleView(_skin.in("infoItem.infoMC_1"), 1).setInfo(after);
  showCosts();
  _skin.button("phaseBtn")->setPale(Growth::phaseObstacle(_hero).has_value());
}

void HeroPhaseView::showCosts() {
  _skin.text("costItem.moneyTxt")
      ->setHtmlText(priceText(PlayerAttributeKeys::SILVER, Growth::phaseSilver(_hero)));
  _costs->setDataProvider(listOf(Growth::phaseCosts(_hero)));
  // Centres the strip, which must already hold its new cells for the width to be right. A ground
  // of 300 and a strip of 205 give 47.5, floored to 47.
  _costs->setX(std::floor((_skin.area("rollItem.ground").width - _costs->width()) / 2));
}

void HeroPhaseView::rankUp() {
  if (_flight->flying() || isRising()) return;
  // The guide moves on even when the rise is refused below.
  GuideMgr::instance().nextStep();
  if (const auto obstacle = Growth::phaseObstacle(_hero)) return TipsView::showTips(*obstacle);
  if (!ErrorCodeUtil::handlerResourceError(PlayerAttributeKeys::SILVER, Growth::phaseSilver(_hero)))
    return;
  if (hasGoods()) HeroRequests::rankUp(_hero->id);
}

bool HeroPhaseView::hasGoods() const {
  for (const PhaseCost& cost : Growth::phaseCosts(_hero)) {
    const auto [type, id, needed] = cost.goods;
    // The first shortage ends the search, so the player hears of one kind of goods at a time.
    if (cost.held() >= needed) continue;
    // Who lacks only the twin that the hero itself cannot be is merely told so
    const bool guided = AllItemUtil::getItemCount(type, id, false) < needed &&
                        QuickGuideUtil::openLevelQuickGuideView(type, id);
    if (!guided) tellLacking(AllItemUtil::getItemName(type, id));
    return false;
  }
  return true;
}

void HeroPhaseView::updateData(const Topics& typeStack) {
  if (!isBuilt() || _flight->flying()) return;
  // Handled before the goods topics, which may come along in the same update: rereading first
  // would replace the cells that the flight is about to copy.
  if (typeStack.contains(UpdateType::UPDATE_HERO_PHASE_UP_RESP)) return spendCosts();
  const bool goodsChanged =
      typeStack.containsAny({UpdateType::UPDATE_ITEM_LIST, UpdateType::UPDATE_HERO_LIST_HEROS});
  if (goodsChanged && !isRising()) reread();
}

void HeroPhaseView::spendCosts() {
  // Has to exist before launch(), which calls costsArrived() at once when there are no cells, and
  // that uses _effect unchecked.
  if (!_effect)
    _effect =
        _skin.widget<OneShotEffect>("effect", ANIMATION, Callback<>{this, &HeroPhaseView::reread});
  // Takes the hero from the model, because _hero is not reread until the effect is over.
  PropertyChangeUtil::heroPhaseUp(HeroModel::instance()->getHeroById(_hero->id));
  const auto& cells = _costs->renderVector();
  _flight->launch({cells.begin(), cells.end()});
  // With nothing to fly, the new state shows at once; the end of the effect then rereads it again.
  if (cells.empty()) reread();
}

void HeroPhaseView::costsArrived() {
  _effect->startUnlessPlaying();
}

void HeroPhaseView::reread() {
  rereadHero();
  updateInfo();
}

void HeroPhaseView::back() {
  GuideMgr::instance().nextStep();
  close();
}

Ref<Node> HeroPhaseView::switchFun(const std::string& key, const std::string&) {
  return guidedPart(
      _skin, key,
      {{GuideStep::key(2, 8), "phaseBtn"}, {GuideStep::key(2, 18), "titleItem.backBtn"}});
}

}  // namespace features::heroes
