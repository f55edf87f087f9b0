/*
 * Fills the window once from a sheet made in the constructor, which is not reread while the window
 * is open. build writes the figure, the values, the buttons and the text; the buttons come before
 * the text, whose room depends on them. A button's action opens another window and closes this
 * one, unless a level gate stops it.
 */
#include "features/heroes/PartnerInfoView.h"

#include "features/heroes/Growth.h"
#include "features/heroes/HeroElementsView.h"
#include "features/heroes/HeroSections.h"
#include "features/heroes/HeroStrengthView.h"
#include "features/heroes/PartnerElementsInfos.h"
#include "game/guide/GuideMgr.h"
#include "game/guide/GuidedPart.h"
#include "game/state/goods/lineup/BattleModel.h"
#include "game/state/goods/rules/BattleUtil.h"
#include "game/state/player/PlayerAttributeKeys.h"
#include "game/state/rules/OpenLevelUtil.h"
#include "game/widgets/cards/HeroParts.h"
#include "game/widgets/lists/Lists.h"
#include "ui/utilities/LayoutUtil.h"

namespace features::heroes {

PartnerInfoView::PartnerInfoView(const pages::HeroInfo& info)
    : HeroWindow("hero.partnerInfo", info.hero), _sheet(info), _playerType(info.playerType) {}

void PartnerInfoView::build() {
  const Skin role = _skin.in("roleMC");
  _skin.closeButton("closeBtn");
  _skin.text("moreMC.nameTxt")->setHtmlText(_sheet.name());
  showFigure(role, _sheet.role());
  showStars(role, _sheet.role().starLevel);
  role.widget<PartnerElementsInfos>("elements", _hero, _playerType);
  showValues();
  offerActions();
  showSections();
  initView();
}

void PartnerInfoView::showValues() {
  const Skin values = _skin.in("roleMC.propertyMC");
  auto write = [&](Skin::Path path, int value) {
    values.text(path)->setText(std::to_string(value));
  };
  write("levelTxt", _hero->level);
  write("potentialTxt", _sheet.role().potential);
  // The fields named commander, force and wisdom carry vitality, strength and wakan. They come
  // from the sheet and not from the hero, because the main card's values include its destiny.
  write("commanderTxt", _sheet.trait(PlayerAttributeKeys::VITALITY));
  write("forceTxt", _sheet.trait(PlayerAttributeKeys::STRENGTH));
  write("wisdomTxt", _sheet.trait(PlayerAttributeKeys::WAKAN));
  showProperties(values, _sheet.properties());
}

void PartnerInfoView::offerActions() {
  // The action is bound even to a button that stays hidden. The node is returned so that the
  // bottom row can be laid out from the same calls.
  auto offer = [this](Skin::Path path, bool offered, void (PartnerInfoView::*action)()) {
    const Ref<Node> button = _skin.button(path, {this, action});
    button->setVisible(offered);
    return button;
  };
  const HeroSheet::Actions actions = _sheet.actions();
  offer("roleMC.changeBtn", actions.change, &PartnerInfoView::change);
  LayoutUtil::layoutByCount(
      {offer("bottomMC.strengthBtn", actions.strengthen, &PartnerInfoView::strengthen),
       offer("bottomMC.phaseBtn", actions.rankUp, &PartnerInfoView::rankUp),
       offer("bottomMC.elementsBtn", actions.elements, &PartnerInfoView::trainElement)},
      _skin.area("bottomMC").width);
  // The change button does not count here, as it lies in roleMC and not in the bottom bar.
  _skin.show("bottomMC", actions.strengthen || actions.rankUp || actions.elements);
  // Paleness depends on the opening level alone, apart from whether the button is offered. rankUp
  // and trainElement test the same gates again when tapped.
  for (const auto& [button, gate] : {std::pair{"bottomMC.phaseBtn", ConstantType::PHASE_OPEN_LEVEL},
                                     {"bottomMC.elementsBtn", ConstantType::ELEMENTS_OPEN_LEVEL}})
    _skin.button(button)->setPale(!OpenLevelUtil::isOpened(gate, false));
}

/// Without buttons at the bottom the text takes their room too.
void PartnerInfoView::showSections() {
  // Reads what offerActions has just set, so it must run after it.
  const bool hasButtons = _skin.part("bottomMC")->visible();
  scrollerOver(_skin, hasButtons ? "moreMC.text" : "moreMC.longText", make<HeroSections>(_sheet));
}

void PartnerInfoView::change() {
  constexpr int PicksFighter = 1, PicksPartner = 2;
  // A reference of its own keeps the record alive past close(), since its id is still read after
  // that.
  const Ref<Hero> hero = _hero;
  const Ref<BattleModel> lineup = BattleModel::instance();
  // Places count from 1 and the select indexes from 0, so a hero at place 3 gives 2. The place
  // equal to battleArrangeCount is still a fighter's; those beyond it belong to partners.
  const bool fights = hero->index <= BattleUtil::battleArrangeCount;
  (fights ? lineup->battleSelectIndex : lineup->battleRefineSelectIndex) = hero->index - 1;
  lineup->battleSelectOpenType = fights ? PicksFighter : PicksPartner;
  close();
  BattleUtil::openSelectHeroView(hero->id);
}

void PartnerInfoView::strengthen() {
  GuideMgr::instance().nextStep();
  Managers::windows().open<HeroStrengthView>(_hero);
  close();
}

void PartnerInfoView::rankUp() {
  // Tested before the guide moves on, so a tap on a feature that is still locked does not use up
  // the guide's step.
  if (!OpenLevelUtil::isOpened(ConstantType::PHASE_OPEN_LEVEL)) return;
  GuideMgr::instance().nextStep();
  // The obstacle is only told: the rank-up window opens all the same.
  if (const auto warning = Growth::phaseObstacle(_hero)) TipsView::showTips(*warning);
  pages::heroRankUp.open(_hero);
  close();
}

void PartnerInfoView::trainElement() {
  // As in rankUp, a locked feature leaves the guide where it is and this window open.
  if (!OpenLevelUtil::isOpened(ConstantType::ELEMENTS_OPEN_LEVEL)) return;
  GuideMgr::instance().nextStep();
  Managers::windows().open<HeroElementsView>(_hero);
  close();
}

// Each step points at a button whose action calls nextStep, so tapping the part shown also moves
// the guide on.
Ref<Node> PartnerInfoView::switchFun(const std::string& key, const std::string&) {
  return guidedPart(_skin, key,
                    {{GuideStep::key(2, 7), "bottomMC.phaseBtn"},
                     {GuideStep::key(2, 10), "bottomMC.elementsBtn"},
                     {GuideStep::key(2, 14), "bottomMC.strengthBtn"}});
}

}  // namespace features::heroes
