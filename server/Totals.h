#pragma once

#include "server/Words.h"

namespace server {

/// What a card fights with.
struct Totals {
  int hp = 0, attack = 0, defense = 0, spellDefense = 0;

  /// Of a hero's row alone, and of a monster's.
  static Totals ofRole(int baseId, int level, int ranks = 0);
  static Totals ofMonster(int monsterId, int level);
  /// As the hero's `attrs` have them.
  static Totals of(const Hero& hero);

  int power() const { return hp / 5 + attack * 2 + defense + spellDefense; }
  std::vector<Ref<AttributeVO>> attributes() const;
};

/// What all of a player's heroes in a slot have beside their gear; a `state` of the player.
struct LineupBonus {
  std::map<int, int> byAttribute;
};

}  // namespace server
