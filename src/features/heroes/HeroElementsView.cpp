/*
 * Shows a hero's element level with the price and bonus of the next one, and requests the rise.
 * The table row of the present level holds both price and requirement, and the button's look and
 * the click consult the same obstacle(). A click changes nothing locally: the hero is reread and
 * redrawn when the response topic arrives, and the damage bonus remembered from before is then
 * compared with the new one to announce the gain.
 */
#include "features/heroes/HeroElementsView.h"

#include "features/heroes/Growth.h"
#include "game/guide/GuideMgr.h"
#include "game/state/Texts.h"
#include "game/state/goods/GoodsTypes.h"
#include "game/state/goods/Owned.h"
#include "game/state/goods/heroes/HeroRequests.h"
#include "game/state/goods/rules/ElementsUtil.h"
#include "game/state/goods/rules/PropertyChangeUtil.h"
#include "game/state/player/PlayerAttributeKeys.h"
#include "game/state/player/UserModel.h"
#include "game/state/rules/ErrorCodeUtil.h"
#include "game/widgets/cards/HeroParts.h"
#include "game/widgets/decor/FadeComp.h"
#include "game/widgets/goods/Cells.h"

namespace features::heroes {

// The essence is derived from the element, so the header must go on declaring _element before
// _essence: members are initialized in that order.
HeroElementsView::HeroElementsView(Ref<Hero> hero)
    : HeroWindow("hero.elementsStrengthView", std::move(hero)),
      _element(shownRow(_hero)->job),
      _essence(ElementsType::getPropertyByType(_element)) {}

void HeroElementsView::build() {
  _skin.closeButton("backBtn");
  _skin.button("sortMC.upBtn", {this, &HeroElementsView::upElements});
  showHero();
  updateView();
  pulseIn(_info, "addLevelTxt");
  pulseIn(_bonus, "addPropertyTxt");
  // Remembered before any rise, so that the first response has an old value to compare with;
  // without a row it stays 0.
  if (const auto row = levelRow()) _oldFinalDamage = row->addFinalDamage;
  initView();
}

void HeroElementsView::showHero() {
  constexpr int PowerOfText = 1011, JointDamageText = 1012;
  const Ref<RoleConfig> role = shownRow(_hero);
  _info.text("nameTxt")->setHtmlText(role->name);
  _info.part("roleBgMC")->gotoAndStop(role->starLevel);
  showFigure(_info, *role);
  showStars(_info, role->starLevel);
  showElement(_info, _element);

  const std::vector<int> raised = ElementsUtil::getElementsPropertyByType(_element);
  // The emptiness test has to stand before front(), which needs at least one entry.
  _bonus.root()->setVisible(_essence != 0 && !raised.empty() &&
                            LocalDataMgr::getCfg<AttributeConfig>(raised.front()));
  _bonus.text("propertyDesc1Txt")
      ->setText(ElementsUtil::getElementNameByType(_element) + textOf(PowerOfText));
  _bonus.label("propertyDesc2Txt", JointDamageText);
}

Ref<WuXingLevelConfig> HeroElementsView::levelRow() const {
  return LocalDataMgr::getCfg<WuXingLevelConfig>(ElementsUtil::heroElementsLevel(_hero));
}

void HeroElementsView::updateView() {
  const int level = ElementsUtil::heroElementsLevel(_hero);
  // Clamped, so that a hero beyond the table's last level still shows that level's bonus.
  // levelRow() does not clamp and gives nothing there, which obstacle() reads as the top level.
  const auto row =
      LocalDataMgr::getCfg<WuXingLevelConfig>(std::min(level, ElementsUtil::maxElementsLevel()));
  // A price of 0 marks the top level, and a missing row is treated alike: no "+1" appears.
  const int cost = row ? row->costJingHua : 0;
  _info.text("levelTxt")->setText(levelText(level));
  _info.text("addLevelTxt")->setText(cost > 0 ? "+1" : "");
  _skin.text("sortMC.silverMC.silverTxt")
      ->setHtmlText(priceText(PlayerAttributeKeys::SILVER, cost));
  _skin.button("sortMC.upBtn")->setPale(!obstacle().empty());
  showBonus(row);
  showEssences();
}

void HeroElementsView::showBonus(const Ref<WuXingLevelConfig>& row) {
  // Rows are keyed by level, so the next one is id + 1. What is shown is the difference: a bonus
  // of 100 now and 120 next gives 20.
  const auto next =
      row && row->costJingHua > 0 ? LocalDataMgr::getCfg<WuXingLevelConfig>(row->id + 1) : nullptr;
  _bonus.text("propertyValueTxt")->setText(std::to_string(row ? row->addFinalDamage : 0));
  _bonus.text("addPropertyTxt")
      ->setText(next ? plus(next->addFinalDamage - row->addFinalDamage) : "");
}

void HeroElementsView::showEssences() {
  for (int key : ElementsUtil::ELEMENTS_PROPERTYS)
    _used.text("elementsTxt_" + std::to_string(key))->setText(std::to_string(playerHas(key)));
  // The held amounts above are shown for any hero, but the price cell needs an essence to picture.
  if (_essence == 0) return;

  const Ref<GridDigital> cell = cellIn<GridDigital>(_used, "cost");
  cell->setImgSource(ItemType::PROPERTY, _essence);
  const auto row = levelRow();
  if (!row) return cell->setText("0/0");
  const int held = playerHas(_essence);
  // Holding exactly the price is enough: 50 for a price of 50 turns green, 49 red.
  cell->setText(colored(outOf(held, row->costJingHua),
                        held >= row->costJingHua ? ColorType::GREEN : ColorType::RED));
}

std::string HeroElementsView::obstacle() const {
  constexpr int TopLevelText = 1009, LevelTooLowText = 1010;
  const auto row = levelRow();
  if (!row || row->costJingHua == 0) return textOf(TopLevelText);
  return row->cardLevel > _hero->level ? textOf(LevelTooLowText, row->cardLevel) : "";
}

void HeroElementsView::upElements() {
  // Has to come first: an empty text also proves that levelRow() finds a row, which the lines
  // below use unchecked.
  if (const std::string told = obstacle(); !told.empty()) return TipsView::showTips(told);
  const auto row = levelRow();
  // Silver is looked at only when the essence suffices, and a failed check leaves before the guide
  // moves on.
  if (!ErrorCodeUtil::handlerResourceError(_essence, row->costJingHua) ||
      !ErrorCodeUtil::handlerResourceError(PlayerAttributeKeys::SILVER, row->costJingHua))
    return;
  GuideMgr::instance().nextStep();
  HeroRequests::trainElement(_hero->id, {makeAttribute(_essence, row->costJingHua)});
}

void HeroElementsView::updateData(const Topics& typeStack) {
  if (!isBuilt() || !typeStack.contains(UpdateType::UPDATE_HERO_ELEMENTS_RESP)) return;
  // The level is taken from _hero, so without rereading it first the view and the comparison below
  // would still use the old one.
  rereadHero();
  updateView();
  // The exchange hands over the old bonus and keeps the new one for the next rise: going from 100
  // to 120 reports both and leaves 120 stored.
  if (const auto row = levelRow())
    PropertyChangeUtil::heroElementsUp(std::exchange(_oldFinalDamage, row->addFinalDamage),
                                       row->addFinalDamage);
}

Ref<Node> HeroElementsView::switchFun(const std::string& key, const std::string&) {
  return key == GuideStep::key(2, 11) ? _skin.part<Node>("sortMC.upBtn") : nullptr;
}

}  // namespace features::heroes
