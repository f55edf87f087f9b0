#pragma once

#include "game/state/goods/heroes/HeroModel.h"
#include "game/state/goods/rules/Properties.h"

namespace features::heroes {

/// The cards that are chosen to be fed to a hero. The hero model keeps them with their total.
struct Food {
  static constexpr std::size_t MAX_COUNT = 5;

  /// The experience that a card gives, which costs as much silver.
  static int valueOf(const Ref<Hero>& card);
  /// What that hero may be fed, in the order of the hero list.
  static Heroes candidates(double heroId);

  static const Ids& chosen() { return HeroModel::instance()->strengthRoleSelectArr; }
  static int total() { return HeroModel::instance()->totalExp; }
  static bool isChosen(double cardId) { return std::ranges::count(chosen(), cardId) > 0; }
  static bool isFull() { return chosen().size() >= MAX_COUNT; }

  static void clear() { choose({}); }
  /// False, and nothing changes, when one more does not fit.
  static bool toggle(double cardId);
  static void chooseWeakest(double heroId);
  /// Drops what cannot be fed to that hero: a choice may have been made for another, long ago.
  static void keepFitFor(double heroId);

 private:
  static void choose(Ids cardIds);
};

}  // namespace features::heroes
