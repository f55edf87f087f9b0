#include "features/lineup/formation/ChangeElementsView.h"

#include "features/lineup/LineupParts.h"
#include "features/lineup/formation/ElementsActivateView.h"
#include "features/lineup/formation/Formation.h"
#include "game/state/goods/heroes/HeroModel.h"
#include "game/state/goods/heroes/HeroRequests.h"
#include "game/state/goods/rules/ElementsUtil.h"

namespace features::lineup {

namespace {

std::vector<int> savedCards() {
  std::vector<int> cards = HeroModel::instance()->elementsIds();
  cards.resize(Formation::COLUMNS);
  return cards;
}

bool isCardOpened(int cardId) {
  return std::ranges::count(HeroModel::instance()->elementsOpenIds(), cardId) > 0;
}

void showCardElements(const Skin& cell, const Ref<ZhenFaCardConfig>& card) {
  cell.show("frontMC", card != nullptr);
  cell.show("backMC", card != nullptr);
  if (!card) return cell.text("nameTxt")->setText("");
  cell.part("frontMC")->gotoAndStop(card->front);
  cell.part("backMC")->gotoAndStop(card->back);
  cell.text("nameTxt")->setText(ElementsUtil::getElementNameByType(card->front) + " " +
                                ElementsUtil::getElementNameByType(card->back));
}

}  // namespace

ChangeElementsView::ChangeElementsView(int index, int type)
    : BaseEquipAlertWin("battle.elementsChangeView"), _column(index) {
  HeroModel::instance()->elementsChangeIndex = index;
  HeroModel::instance()->selectedElementsIndex = savedCards().at(index);
  _panel.closeButton("closeBtn");
  _panel.button("okBtn", {this, &ChangeElementsView::confirm});
  for (int i = 0; i < ELEMENTS_COUNT; ++i)
    cell(i).root()->on(PointerEvent::Click, {this, &ChangeElementsView::cellTapped, i});
  _tabs = tabsIn(_panel, {"tab_1", "tab_2", "tab_3", "tab_4", "tab_5"},
                 {this, &ChangeElementsView::showTab});
  _tabs->select(type - 1);
}

void ChangeElementsView::updateData(const Topics& typeStack) {
  if (typeStack.containsAny({UpdateType::UPDATE_ELEMENTS_INFOS, UpdateType::UPDATE_ELEMENTS_OPEN,
                             UpdateType::UPDATE_ELEMENTS_SETTING}))
    showCards();
}

Skin ChangeElementsView::cell(int index) const {
  return _panel.in(numbered("elementsMC_", index + 1));
}

void ChangeElementsView::showTab(int tab) {
  _cards = ElementsUtil::getElementsIdsByType(tab + 1);
  _cards.resize(ELEMENTS_COUNT);
  showCards();
}

void ChangeElementsView::showCards() {
  _marked = HeroModel::instance()->selectedElementsIndex;
  for (int i = 0; i < ELEMENTS_COUNT; ++i) {
    showCardElements(cell(i), LocalDataMgr::getCfg<ZhenFaCardConfig>(_cards[i]));
    cell(i).show("selectedMC", _cards[i] != 0 && _cards[i] == _marked);
    cell(i).show("lockedMC", !isCardOpened(_cards[i]));
  }
}

void ChangeElementsView::cellTapped(int index) {
  const int card = _cards[index];
  if (card == 0 || card == _marked) return;
  HeroModel::instance()->selectedElementsIndex = card;
  if (isCardOpened(card)) return HeroModel::instance()->updateDataElementsSetting();
  Managers::windows().open<ElementsActivateView>(card);
}

void ChangeElementsView::confirm() {
  const int chosen = HeroModel::instance()->selectedElementsIndex;
  std::vector<int> cards = savedCards();
  if (std::exchange(cards[_column], chosen) != chosen) HeroRequests::setFormationCards(cards);
  close();
}

}  // namespace features::lineup
