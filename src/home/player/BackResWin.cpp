/*
 * Sells back missed fruit, energy and stamina on two pages. Each page builds its offers once and
 * then fills in prices and amounts from UserModel. The window asks the server for fresh figures
 * when it opens, and UPDATE_BACK_RES makes both pages read them again. A tap on an offer only
 * sends the request; the figures change when that topic arrives.
 */
#include "home/player/BackResWin.h"

#include "game/formula/ExpressionUtil.h"
#include "game/formula/FormulaUtil.h"
#include "game/state/Answer.h"
#include "game/state/Texts.h"
#include "game/state/player/BackResUtil.h"
#include "game/state/player/PlayerAttributeKeys.h"
#include "game/state/player/UserModel.h"
#include "home/buttons/Buttons.h"
#include "net/commands/UserCmd.h"
#include "ui/pictures/ImageResPathUtil.h"

namespace home {
namespace {

using formula::ExpressionUtil;
using formula::FormulaUtil;
using BackResFruitBtn = DotButton<&BackResUtil::checkFruit>;
using BackResEnergyBtn = DotButton<&BackResUtil::checkEnergyNaili>;

/// `kind` is a `BackResourcesType`.
Callback<> buyBack(int kind) {
  // The kind is captured by value, because the callback runs long after this function has
  // returned.
  return [kind] { requestWith(kind, UserCmd::BACK_RESOURCES, kind); };
}

void buildOffers(const Skin& page, int infoText, int forEnergy, int forStamina) {
  page.label("info", infoText);
  page.button<PromptButton>("backEnergy", buyBack(forEnergy));
  page.button<PromptButton>("backNaili", buyBack(forStamina));
  // Both coins show gold, since either recovery is paid in gold.
  for (const auto& [icon, key] : {std::pair{"energyIcon", PlayerAttributeKeys::ENERGY},
                                  {"nailiIcon", PlayerAttributeKeys::NAI_LI},
                                  {"energyCoin", PlayerAttributeKeys::GOLDEN},
                                  {"nailiCoin", PlayerAttributeKeys::GOLDEN}}) {
    page.image(icon)->setSource(ImageResPathUtil::getAttributeImageByBaseID(key));
  }
}

/// As html. It rises with each recovery from the same `BackResType`.
std::string priceOfRecovery(int formulaId, int source) {
  // The count of recoveries goes into the formula, so the price must be worked out again after
  // each purchase.
  const int recoveries = UserModel::getIns()->backResTimes.getValue(source);
  return priceText(PlayerAttributeKeys::GOLDEN, ExpressionUtil::expression(formulaId, recoveries));
}

/// How much was missed, and on the button how many whole recoveries that makes.
void showMissed(const Skin& page, Skin::Path text, Skin::Path button, int source, int perRecovery) {
  const int missed = UserModel::getIns()->backResNum.getValue(source);
  // Only whole recoveries count: 25 missed at 10 each give 2, and the remaining 5 are not offered.
  // An amount of 0 or less gives none, which also avoids dividing by zero.
  const int recoveries = perRecovery > 0 ? missed / perRecovery : 0;
  page.text(text)->setText(std::to_string(missed));
  page.part<PromptButton>(button)->setPromptInfo(std::to_string(recoveries));
  // With something missed but less than one recovery, the text shows the amount and the button is
  // still pale.
  page.part<PromptButton>(button)->setPale(recoveries == 0);
}

}  // namespace

BackResFruitView::BackResFruitView() {
  constexpr int AboutFruit = 18000;
  buildOffers(_skin, AboutFruit, BackResourcesType::FRUIT_ENERGY, BackResourcesType::FRUIT_NAI_LI);
  update();
}

void BackResFruitView::update() const {
  // Both prices take the count of the same source, FRUIT. Recovering energy therefore moves the
  // price of stamina too, each by its own formula.
  _skin.text("energyGold")
      ->setHtmlText(priceOfRecovery(FormulaUtil::BACK_RESOURCES_FRUIT_ENERGY, BackResType::FRUIT));
  _skin.text("nailiGold")
      ->setHtmlText(priceOfRecovery(FormulaUtil::BACK_RESOURCES_FRUIT_NAILI, BackResType::FRUIT));
  const int missed = UserModel::getIns()->backResNum.getValue(BackResType::FRUIT);
  _skin.text("times")->setText(outOf(missed, constant(ConstantType::BACK_FRUIT_MAX_TIMES)));
  // Energy and stamina draw on the same missed fruit, so both buttons turn pale together.
  for (const char* button : {"backEnergy", "backNaili"})
    _skin.part<PromptButton>(button)->setPale(missed == 0);
}

BackResEnergyView::BackResEnergyView() {
  constexpr int AboutEnergy = 18001;
  buildOffers(_skin, AboutEnergy, BackResourcesType::ENERGY, BackResourcesType::NAI_LI);
  for (const char* button : {"backEnergy", "backNaili"})
    _skin.part<PromptButton>(button)->setPromptBorder();
  update();
}

void BackResEnergyView::update() const {
  // Unlike the fruit page, energy and stamina each have a count of their own here, so buying one
  // leaves the price of the other.
  _skin.text("energyGold")
      ->setHtmlText(priceOfRecovery(FormulaUtil::BACK_RESOURCES_ENERGY, BackResType::ENERGY));
  _skin.text("nailiGold")
      ->setHtmlText(priceOfRecovery(FormulaUtil::BACK_RESOURCES_NAILI, BackResType::NAI_LI));
  showMissed(_skin, "energyTxt", "backEnergy", BackResType::ENERGY,
             constant(ConstantType::BACK_ENERGY_EVERYTIMES));
  showMissed(_skin, "nailiTxt", "backNaili", BackResType::NAI_LI,
             constant(ConstantType::BACK_NAILI_EVERYTIMES));
}

BackResWin::BackResWin() {
  _skin.closeButton("close");
  // The two buttons get no action of their own; the tab bar below reacts to them.
  _skin.button<BackResFruitBtn>("fruitBtn", {});
  _skin.button<BackResEnergyBtn>("energyBtn", {});
  // The order of the names must match the enum Tab: fruitBtn is 0, FRUIT, and energyBtn is 1,
  // ENERGY.
  tabsIn(_skin, {"fruitBtn", "energyBtn"}, {this, &BackResWin::showTab})->select(FRUIT);
  centreModal(*_skin.root());
  request(UserCmd::GET_BACK_RESOURCES);
}

void BackResWin::updateData(const Topics& typeStack) {
  if (!typeStack.contains(UpdateType::UPDATE_BACK_RES)) return;
  // The hidden page is updated too, so that changing the tab needs nothing but visibility.
  _fruit->update();
  _energy->update();
}

void BackResWin::showTab(int tab) {
  _fruit->setVisible(tab == FRUIT);
  _energy->setVisible(tab == ENERGY);
}

}  // namespace home
