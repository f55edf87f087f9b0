/*
 * Lays a card order out on the row of cards, matching each card's index with a position in the
 * order. Dealing resets or turns up every card, while a change turns up only those that need it.
 * Both end with updateChangeArr, as no card is chosen any more.
 */
#include "features/estate/cards/DongfuCardGroup.h"

#include "core/utilities/Split.h"
#include "game/state/estate/DongfuModel.h"

namespace features::estate {
namespace {

/// The element and the number at a position; 0 for what the order lacks.
std::pair<int, int> facesAt(std::string_view cardOrder, int position) {
  std::vector<std::vector<int>> hands = splitEntries(cardOrder, 0);
  // Missing hands and values are filled with zeros, so a short or empty order can be read at each
  // position: a hand of 3, 1 becomes 3, 1, 0, 0, 0.
  hands.resize(2);
  for (std::vector<int>& hand : hands) hand.resize(DongfuCardGroup::MAX_CARD_COUNT);
  return {hands[0][position], hands[1][position]};
}

}  // namespace

DongfuCardGroup::DongfuCardGroup(const Skin& container, const Callback<>& chosen) {
  for (int i = 0; i < MAX_CARD_COUNT; ++i)
    _cards.push_back(container.widget<DongfuCardComp>("card" + std::to_string(i), i, chosen));
  updateCardOrder("");
}

void DongfuCardGroup::updateCardOrder(std::string_view cardOrder) {
  for (const Ref<DongfuCardComp>& card : _cards) {
    const auto [element, number] = facesAt(cardOrder, card->index());
    card->setVisible(!cardOrder.empty());
    cardOrder.empty() ? card->reset() : card->updateCard(element, number);
  }
  DongfuModel::instance()->updateChangeArr();
}

void DongfuCardGroup::changeCardOrder(std::string_view cardOrder) {
  for (const Ref<DongfuCardComp>& card : _cards) {
    const auto [element, number] = facesAt(cardOrder, card->index());
    card->setVisible(!cardOrder.empty());
    // A chosen card lies face down, so it must be turned up even if its faces stayed the same.
    if (card->selected() || element != card->wuxin() || number != card->num())
      card->changeCard(element, number);
  }
  DongfuModel::instance()->updateChangeArr();
}

}  // namespace features::estate
