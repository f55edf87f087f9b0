#pragma once

#include "game/Words.h"

namespace game {

/// A node of the main card's destiny. The chain runs from id 1 to the first id that is missing.
struct DestinyConfig : Counted {
  int id = 0;
  std::string name;
  int star = 0;    ///< the player must hold so many
  int silver = 0;  ///< and pays this
  int addHp = 0;
  int addAtk = 0;
  int addDefens = 0;
  int addSpellDef = 0;
  int addVitality = 0;
  int addStrength = 0;
  int addWakan = 0;
  // The anger skill that it unlocks for a player of sex 1, or 0
  int skillID = 0;
  std::string skillName;
  int icon = 0;
  // The same for sex 2
  int skillID1 = 0;
  std::string skillName1;
  int icon1 = 0;
};

void registerDestiny();

}  // namespace game
