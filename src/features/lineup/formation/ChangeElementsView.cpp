/*
 * Lets the player pick the card of one column and requests the change on confirming. Opening the
 * window writes the column and its saved card to `HeroModel`; a tap overwrites the choice there,
 * and the cells redraw their marks when a topic arrives. A tap on a locked card opens the window
 * that sells it.
 */
#include "features/lineup/formation/ChangeElementsView.h"

#include "features/lineup/LineupParts.h"
#include "features/lineup/formation/ElementsActivateView.h"
#include "features/lineup/formation/Formation.h"
#include "game/state/goods/heroes/HeroModel.h"
#include "game/state/goods/heroes/HeroRequests.h"
#include "game/state/goods/rules/ElementsUtil.h"

namespace features::lineup {

namespace {

// Padding with 0, which means no card, gives each column an entry even when fewer are saved, so
// indexing by column stays in range.
std::vector<int> savedCards() {
  std::vector<int> cards = HeroModel::instance()->elementsIds();
  cards.resize(Formation::COLUMNS);
  return cards;
}

bool isCardOpened(int cardId) {
  return std::ranges::count(HeroModel::instance()->elementsOpenIds(), cardId) > 0;
}

}  // namespace

ElementsQueueRender::ElementsQueueRender(Skin part) : _skin(std::move(part)) {
  _skin.root()->on(PointerEvent::Click, {this, &ElementsQueueRender::press});
}

void ElementsQueueRender::setData(int cardId) {
  const auto card = LocalDataMgr::getCfg<ZhenFaCardConfig>(_cardId = cardId);
  _skin.show("frontMC", card != nullptr);
  _skin.show("backMC", card != nullptr);
  updateStatus();
  if (!card) return _skin.text("nameTxt")->setText("");
  _skin.part("frontMC")->gotoAndStop(card->front);
  _skin.part("backMC")->gotoAndStop(card->back);
  _skin.text("nameTxt")->setText(ElementsUtil::getElementNameByType(card->front) + " " +
                                 ElementsUtil::getElementNameByType(card->back));
}

void ElementsQueueRender::updateStatus() {
  // The choice is 0 for a column without a card; without the first test, empty cells would then be
  // marked.
  _isMarked = _cardId != 0 && _cardId == HeroModel::instance()->selectedElementsIndex;
  _skin.show("selectedMC", _isMarked);
  _skin.show("lockedMC", !isCardOpened(_cardId));
}

void ElementsQueueRender::press() const {
  // A locked card is not marked by the tap itself, so tapping it again can bring the offer back.
  if (_cardId == 0 || _isMarked) return;
  HeroModel::instance()->selectedElementsIndex = _cardId;
  if (isCardOpened(_cardId)) return HeroModel::instance()->updateDataElementsSetting();
  Managers::windows().open<ElementsActivateView>(_cardId);
}

ChangeElementsView::ChangeElementsView(int index, int type)
    : BaseEquipAlertWin("battle.elementsChangeView"), _column(index) {
  HeroModel::instance()->elementsChangeIndex = index;
  // Must be set before a tab is shown, because the cells compare their ids with it.
  HeroModel::instance()->selectedElementsIndex = savedCards().at(index);
  _panel.closeButton("closeBtn");
  _panel.button("okBtn", {this, &ChangeElementsView::confirm});
  for (int back = 1; back <= ELEMENTS_COUNT; ++back)
    _cells.push_back(make<ElementsQueueRender>(_panel.in(numbered("elementsMC_", back))));
  _tabs = tabsIn(_panel, {"tab_1", "tab_2", "tab_3", "tab_4", "tab_5"},
                 {this, &ChangeElementsView::showTab});
  // Elements count from 1 and tabs from 0. This comes last since `showTab` fills the cells made
  // above.
  _tabs->select(type - 1);
}

void ChangeElementsView::updateData(const Topics& typeStack) {
  if (typeStack.containsAny({UpdateType::UPDATE_ELEMENTS_INFOS, UpdateType::UPDATE_ELEMENTS_OPEN,
                             UpdateType::UPDATE_ELEMENTS_SETTING}))
    for (const auto& cell : _cells) cell->updateStatus();
}

void ChangeElementsView::showTab(int tab) {
  std::vector<int> cards = ElementsUtil::getElementsIdsByType(tab + 1);
  // Cells beyond the element's cards get 0 and so are emptied of the previous tab's.
  cards.resize(ELEMENTS_COUNT);
  for (int i = 0; i < ELEMENTS_COUNT; ++i) _cells[i]->setData(cards[i]);
}

void ChangeElementsView::confirm() {
  const int chosen = HeroModel::instance()->selectedElementsIndex;
  std::vector<int> cards = savedCards();
  // The exchange puts the choice in the list and returns the old card. With {4, 0, 7} saved and
  // column 1, choosing 5 requests {4, 5, 7}, while a choice of 0 requests nothing.
  if (std::exchange(cards[_column], chosen) != chosen) HeroRequests::setFormationCards(cards);
  close();
}

}  // namespace features::lineup
