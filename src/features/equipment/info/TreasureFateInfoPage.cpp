/*
 * Shows one treasure in a window, with its properties, extras and fates, and leads on to
 * strengthening, refining, changing or plundering. The constructor picks the record and its row,
 * build() fills a scrolled column and then the bottom bar, and the handlers act on that record.
 * Closing, strengthening and refining also move the guide on, so these buttons go through handlers
 * that call nextStep().
 */
#include "features/equipment/info/TreasureFateInfoPage.h"

#include "features/equipment/info/TreasureFateContainer.h"
#include "features/equipment/parts/StrengCardComp.h"
#include "features/equipment/parts/TreasureTexts.h"
#include "features/equipment/treasure/TreasureRefinePage.h"
#include "features/equipment/treasure/TreasureStrengthPage.h"
#include "game/guide/GuideMgr.h"
#include "game/guide/GuidedPart.h"
#include "game/state/goods/heroes/HeroModel.h"
#include "game/state/goods/rules/BattleUtil.h"
#include "game/state/goods/rules/TreasureUtil.h"
#include "game/state/goods/treasures/TreasureModel.h"
#include "game/state/goods/treasures/TreasureRequests.h"
#include "game/state/rules/OpenLevelUtil.h"
#include "game/state/rules/OpenPageUtil.h"
#include "game/widgets/lists/Lists.h"

namespace features::equipment {

namespace {

// The bare record holds just the base id, enough to look up the row and the texts. offerGrowth()
// tells it from an owned one by its id.
Ref<Treasure> ownedOrBareTreasure(double id, int baseId) {
  if (Ref<Treasure> owned = TreasureModel::getInstance()->getTreasure(id)) return owned;
  auto bare = make<Treasure>();
  bare->baseId = baseId;
  return bare;
}

// Closes every window and not just this one, so that none is left standing over the screen that
// enterRob() leads to.
void goPlundering() {
  OpenPageUtil::enterRob();
  Managers::windows().closeAllWindow();
}

}  // namespace

// The row follows the record's base id, so _treasure has to be declared before _row. An unknown
// base id leaves _row null, which the methods below allow for.
TreasureFateInfoPage::TreasureFateInfoPage(double id, int baseId)
    : BackdropWindow("Treasure.FateInfoPanel"),
      _treasure(ownedOrBareTreasure(id, baseId)),
      _row(LocalDataMgr::getCfg<TreasureConfig>(_treasure->baseId)) {}

void TreasureFateInfoPage::build() {
  const auto page = make<InfoColumn>();
  showTreasure(page->add("Treasure.TreasureFateComp"));
  offerDressingAndPlunder(*page);
  // The extras block is left out when there is no text, so the page shows no empty heading. The
  // description block is added in any case.
  if (const std::string extras = TreasureTexts::extras(*_treasure); !extras.empty())
    page->addText("Treasure.ExtrasComp", extras);
  page->addText("Equip.SuitDescComp", _row ? _row->desc : "");
  if (TreasureUtil::hasFateByCfg(_row)) page->add(make<TreasureFateContainer>(_row->fate));
  scrollerOver(_skin, "page", page);
  // Bound to leave() instead of the skin's plain close button, because closing is itself a guide
  // step: switchFun() offers closeBtn for one of its keys.
  _skin.button("closeBtn", {this, &TreasureFateInfoPage::leave});
  offerGrowth();
  initView();
}

void TreasureFateInfoPage::showTreasure(const Skin& block) const {
  const PropertyList refined = TreasureUtil::getRefinePropertiesList(_treasure->refineAttrs);
  block.widget<StrengCardComp>("card")->update(_treasure);
  block.text("nameTF")->setHtmlText(_row ? GearLook::of(*_row).htmlName() : "");
  block.text("propertiesTF")->setHtmlText(TreasureTexts::summary(*_treasure));
  block.text("refineTF")->setText(attributeLines(refined));
  // Takes the place of the list when the treasure has no refined properties.
  block.show("unrefined", refined.empty());
}

// Ownership and the config decide whether a button is shown. Having used up the refinements merely
// makes refineBtn pale, and refine() then explains the refusal.
void TreasureFateInfoPage::offerGrowth() {
  const bool isOwned = _row && !std::isnan(_treasure->id);
  _skin.button("strengthBtn", {this, &TreasureFateInfoPage::strengthen});
  _skin.button("refineBtn", {this, &TreasureFateInfoPage::refine})->setPale(!canRefine());
  fillBottomBar(_skin, {{"strengthBtn", isOwned && TreasureUtil::canStrengthByConfig(_row)},
                        {"refineBtn", isOwned && TreasureUtil::canRefineByConfig(_row)}});
}

// The block is added when at least one button has a use; otherwise the method returns before
// add(), which would take up height in the column. An unworn treasure can thus show robBtn alone.
void TreasureFateInfoPage::offerDressingAndPlunder(InfoColumn& page) {
  // Includes the test of _row, on which change() relies when it reads the main type.
  const bool worn = _row && HeroModel::instance()->getHeroById(_treasure->heroId);
  const bool canPlunder = OpenLevelUtil::isOpened(ConstantType::ROB_OPEN_LV, false);
  if (!worn && !canPlunder) return;
  const Skin block = page.add("Treasure.DressButtons");
  block.button("changeBtn", {this, &TreasureFateInfoPage::change});
  block.button("takeOffBtn", {this, &TreasureFateInfoPage::takeOff});
  block.button("robBtn", goPlundering);
  spread(block, {{"changeBtn", worn}, {"takeOffBtn", worn}, {"robBtn", canPlunder}});
}

Ref<Node> TreasureFateInfoPage::switchFun(const std::string& key, const std::string&) {
  return guidedPart(_skin, key,
                    {{"V8_9", "closeBtn"}, {"V3_1", "strengthBtn"}, {"V3_9", "refineBtn"}});
}

void TreasureFateInfoPage::leave() {
  close();
  GuideMgr::instance().nextStep();
}

void TreasureFateInfoPage::strengthen() {
  Managers::windows().open<TreasureStrengthPage>(_treasure->id);
  GuideMgr::instance().nextStep();
  close();
}

// The times already refined must be below the limit: with a limit of 10, the ninth refinement
// leaves one more and the tenth none. Without a row the answer is false.
bool TreasureFateInfoPage::canRefine() const {
  return _row && TreasureUtil::getRefineTimes(_treasure->refineAttrs, _row->id) <
                     TreasureUtil::getRefineLimit(_row);
}

// Checks again because a pale button can still be pressed. A refusal leaves the window open and
// the guide where it was.
void TreasureFateInfoPage::refine() {
  constexpr int CannotRefineText = 7009;
  if (!canRefine()) return TipsView::showTips(textOf(CannotRefineText));
  SceneMgr::instance().visit(&classOf<TreasureRefinePage>(), _treasure->id);
  GuideMgr::instance().nextStep();
  close();
}

void TreasureFateInfoPage::change() {
  const Ref<Hero> wearer = HeroModel::instance()->getHeroById(_treasure->heroId);
  // The hero may no longer be found by the time of the press; then nothing happens and the window
  // stays.
  if (!wearer) return;
  BattleUtil::openChangeEquipView(wearer, _row->mainType, _treasure);
  close();
}

void TreasureFateInfoPage::takeOff() {
  // Needs the wearer's id as well as the treasure's. The window closes straight afterwards, since
  // its record shows the state from when it was opened.
  TreasureRequests::takeOff(_treasure->heroId, _treasure->id);
  close();
}

}  // namespace features::equipment
