#pragma once

#include "game/Words.h"

namespace fight {

/// A team of monsters as the cards of a fight, without their health: two rows of three that fill a
/// window 552 wide. They appear together, once their pictures are there.
class TeamCards : public View {
 public:
  /// An id without a row, as 0, leaves its place empty. `tapped` receives the card's hero.
  explicit TeamCards(std::vector<int> monsterIds, Callback<int> tapped = {});

 private:
  void placeCards();

  const std::vector<int> _monsterIds;
  const Callback<int> _tapped;
};

}  // namespace fight
