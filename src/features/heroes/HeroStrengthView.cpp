/*
 * Builds both tabs over one skin at the start and hands one hero record to whichever of them
 * shows. Answers arrive as topics in updateData; playAnswer then rereads the hero and lets the tab
 * that asked play it. A tab left hidden gets the current record when switchTab next shows it.
 */
#include "features/heroes/HeroStrengthView.h"

#include "features/heroes/Food.h"
#include "features/heroes/Growth.h"
#include "game/guide/GuideMgr.h"
#include "game/widgets/inputs/TabBar.h"

namespace features::heroes {

void HeroStrengthView::build() {
  _skin.button("backBtn", {this, &HeroStrengthView::back});
  _spiritBtn = _skin.button<FunctionButton>("tab_1", {});
  tabsIn(_skin, {"tab_0", "tab_1"}, {this, &HeroStrengthView::switchTab});
  _feed = make<StrengthRoleView>(_skin, _hero);
  _spirit = make<StrengthWakanView>(_skin, _hero);
  _feed->show(_hero);
  initView();
  checkSpiritDot();
}

StrengthTab& HeroStrengthView::tabView(int tab) const {
  if (tab == TYPE_WAKAN) return *_spirit;
  return *_feed;
}

void HeroStrengthView::switchTab(int tab) {
  if (tab == _tab) return;
  // The exchange returns the old tab while _tab already holds the new one: going from 0 to 1
  // closes _feed, then shows _spirit.
  tabView(std::exchange(_tab, tab)).close();
  tabView(tab).show(_hero);
}

void HeroStrengthView::updateData(const Topics& typeStack) {
  // Before build the tabs and the spirit button are still null.
  if (!isBuilt()) return;
  if (typeStack.contains(UpdateType::UPDATE_HERO_STRENGTH_ROLE_SELECT_CARD) && _tab == TYPE_ROLE)
    _feed->updateSelectInfo();
  if (typeStack.contains(UpdateType::UPDATE_HERO_STRENGTH_ROLE_RESP)) playAnswer(TYPE_ROLE);
  if (typeStack.contains(UpdateType::UPDATE_HERO_STRENGTH_WAKAN_RESP)) playAnswer(TYPE_WAKAN);
}

/// By now the tab that asked may no longer be the one that shows.
void HeroStrengthView::playAnswer(int tab) {
  // Must come first, as everything below reads the new _hero.
  rereadHero();
  tabView(tab).strengthUp(_hero);
  if (tab != _tab) tabView(_tab).show(_hero);
  checkSpiritDot();
}

void HeroStrengthView::checkSpiritDot() {
  _spiritBtn->setTipsVis(Growth::canRiseWithSpirit(_hero));
}

void HeroStrengthView::back() {
  GuideMgr::instance().nextStep();
  // The chosen cards are held by Food, not by this window, so closing alone would leave them
  // chosen.
  Food::clear();
  close();
}

Ref<Node> HeroStrengthView::switchFun(const std::string& key, const std::string&) {
  return key == GuideStep::key(2, 17) ? _skin.part<Node>("backBtn") : nullptr;
}

}  // namespace features::heroes
