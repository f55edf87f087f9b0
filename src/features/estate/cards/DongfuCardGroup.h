#pragma once

#include "features/estate/cards/DongfuCardComp.h"

namespace features::estate {

/// The row of cards, in the places "card0" to "card4" of a skin.
class DongfuCardGroup {
 public:
  static constexpr int MAX_CARD_COUNT = 5;
  /// `chosen` is called whenever the player chooses other cards.
  DongfuCardGroup(const Skin& container, const Callback<>& chosen);

  /// Deals, or clears the row for an empty order. No card is chosen afterwards.
  void updateCardOrder(std::string_view cardOrder);
  /// Turns up the chosen cards, and any other whose faces have changed.
  void changeCardOrder(std::string_view cardOrder);

 private:
  std::vector<Ref<DongfuCardComp>> _cards;
};

}  // namespace features::estate
