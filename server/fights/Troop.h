#pragma once

#include "server/Totals.h"

namespace server {

struct Player;

/// A card as it goes into a fight.
struct Fighter {
  int baseId = 0;  ///< of `RoleConfig`, which has its skills
  std::string name;
  int slot = 0;  ///< 1 to 3 in front, 4 to 6 behind
  Totals totals;
  int status = 0;      ///< flags of `FightUnitStatus`
  int lostHp = 0;      ///< before the fight
  int angerSkill = 0;  ///< in place of the row's
};

using Troop = std::vector<Fighter>;

Troop troopOf(const Player& player);
/// Of the ids of `MonsterConfig` by slot; 0 leaves a slot empty.
Troop troopOfMonsters(const std::vector<int>& monsterIds, int level);
/// The same of `RoleConfig`.
Troop troopOfRoles(const std::vector<int>& baseIds, int level);
int powerOf(const Troop& troop);

}  // namespace server
