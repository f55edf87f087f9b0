#pragma once

#include "game/Words.h"
#include "game/state/goods/GoodsConfigs.h"
#include "game/state/goods/Owned.h"
#include "records/Goods.h"

namespace features::lineup {

/// An arrangement that is being edited: who stands where, and the card of each column. Places are
/// counted from 0, the front row first; a column is a place of it and the one behind.
class Formation {
 public:
  static constexpr int COLUMNS = 3, PLACES = 2 * COLUMNS;
  static constexpr int NO_CARD = -1;  ///< the element of a place whose column has none

  std::array<Ref<Hero>, PLACES> heroes;
  std::vector<int> elementsIds = std::vector<int>(COLUMNS);

  /// 0 for an empty place.
  Ids heroIds() const;
  /// Over the places that the saved lineup has.
  bool differsFrom(const Ids& saved) const;

  /// The element of the hero there; 0 for an empty place.
  int jobAt(int place) const;
  /// The element that the column's card asks for there.
  int elementAt(int place) const;
  /// What the heroes who match their places add to the joint attack.
  int joinAttackDamage() const;
  /// That of the main card's place.
  int joinAttackProperty() const;

  /// After an exchange of two places: gives each of their columns a card that fits its heroes, if
  /// the first such card is among the opened ones.
  void updateElements(int fromIndex, int toIndex, const std::vector<int>& openIds);

 private:
  Ref<ZhenFaCardConfig> cardOf(int column) const;
  /// The column's own card where that will do; 0 when no card fits.
  int fittingCard(int column) const;
};

}  // namespace features::lineup
