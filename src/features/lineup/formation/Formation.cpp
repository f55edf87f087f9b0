/*
 * Compares the heroes of an arrangement with the elements their places ask for, and refits the
 * cards after a move. `jobAt` gives the hero's side, `elementAt` the card's, and the sums and the
 * fitting build on these. Nothing is cached, so results follow the public fields as they stand.
 */
#include "features/lineup/formation/Formation.h"

#include "game/state/goods/GoodsTypes.h"
#include "game/state/goods/rules/ElementsUtil.h"

namespace features::lineup {

Ids Formation::heroIds() const {
  Ids ids;
  for (const Ref<Hero>& hero : heroes) ids.push_back(hero ? hero->id : 0);
  return ids;
}

bool Formation::differsFrom(const Ids& saved) const {
  const Ids shown = heroIds();
  // The comparison ends with the shorter list: {5, 0, 7, 0, 0, 0} does not differ from a saved {5,
  // 0, 7}.
  const auto [inShown, inSaved] = std::ranges::mismatch(shown, saved);
  return inShown != shown.end() && inSaved != saved.end();
}

int Formation::jobAt(int place) const {
  const auto role = heroes[place] ? LocalDataMgr::getCfg<RoleConfig>(heroes[place]->base) : nullptr;
  return role ? role->job : 0;
}

Ref<ZhenFaCardConfig> Formation::cardOf(int column) const {
  return LocalDataMgr::getCfg<ZhenFaCardConfig>(elementsIds[column]);
}

int Formation::elementAt(int place) const {
  // Place 4 is in column 1 and behind, so it takes the back element of that card.
  const Ref<ZhenFaCardConfig> card = cardOf(place % COLUMNS);
  if (!card) return NO_CARD;
  return place < COLUMNS ? card->front : card->back;
}

int Formation::joinAttackDamage() const {
  int damage = 0;
  for (int place = 0; place < PLACES; ++place) {
    // The hero is used unchecked below: an empty place's 0 must match neither `NO_CARD` nor a
    // row's element.
    if (jobAt(place) != elementAt(place)) continue;
    const int level = ElementsUtil::heroElementsLevel(heroes[place]);
    if (const auto row = LocalDataMgr::getCfg<WuXingLevelConfig>(level))
      damage += row->addFinalDamage;
  }
  return damage;
}

int Formation::joinAttackProperty() const {
  for (int place = 0; place < PLACES; ++place) {
    if (heroes[place] && heroes[place]->index == 1) return elementAt(place);
  }
  return NO_CARD;
}

void Formation::updateElements(int fromIndex, int toIndex, const std::vector<int>& openIds) {
  // Places 1 and 4 share column 1, which is then handled twice with the same result.
  for (const int column : {fromIndex % COLUMNS, toIndex % COLUMNS}) {
    const int card = fittingCard(column);
    if (card != 0 && std::ranges::count(openIds, card) > 0) elementsIds[column] = card;
  }
}

/// An empty place goes with any element; a hero without one keeps what its place asks for.
int Formation::fittingCard(int column) const {
  const Ref<ZhenFaCardConfig> held = cardOf(column);
  if (!held) return 0;
  int front = jobAt(column), back = jobAt(column + COLUMNS);
  if (front == ElementsType::NOTHING) front = held->front;
  if (back == ElementsType::NOTHING) back = held->back;
  const auto fits = [&](const ZhenFaCardConfig& card) {
    return (front == 0 || card.front == front) && (back == 0 || card.back == back);
  };
  // Tried first, so a card that fits is not traded for one with a lower id.
  if (fits(*held)) return held->id;
  int lowest = 0;
  for (const auto& card : LocalDataMgr::getAllCfgsByName<ZhenFaCardConfig>()) {
    // If cards 9 and 4 fit, 4 is returned whatever the order of the rows. When 4 is not open, the
    // caller keeps the held card and does not try 9.
    if (fits(*card) && (lowest == 0 || card->id < lowest)) lowest = card->id;
  }
  return lowest;
}

}  // namespace features::lineup
