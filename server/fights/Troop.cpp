/*
 * Turns a player's lineup, or bare lists of table ids, into the `Fighter` entries of a fight, with
 * names, slots and totals filled in. `status` and `lostHp` are not set here, so both start at 0.
 */
#include "server/fights/Troop.h"

#include "server/Player.h"

namespace server {

Troop troopOf(const Player& player) {
  Troop troop;
  for (const Ref<Hero>& hero : player.lineup()) {
    troop.push_back(
        {hero->base, rowOf<RoleConfig>(hero->base)->name, hero->position, Totals::of(*hero)});
    // Beyond this check the entry just added is the main card's, which fights under the player's
    // name and with his `destinySkillId`.
    if (hero != player.mainCard()) continue;
    troop.back().name = player.name;
    troop.back().angerSkill = player.destinySkillId;
  }
  return troop;
}

Troop troopOfMonsters(const std::vector<int>& monsterIds, int level) {
  Troop troop;
  for (int slot = 1; int id : monsterIds) {
    if (const auto monster = LocalDataMgr::getCfg<MonsterConfig>(id)) {
      troop.push_back({monster->baseId, monster->name, slot, Totals::ofMonster(id, level)});
    }
    // Counted even when the id has no row, so that {7, 0, 9} fills slots 1 and 3.
    ++slot;
  }
  return troop;
}

Troop troopOfRoles(const std::vector<int>& baseIds, int level) {
  Troop troop;
  for (int slot = 1; int id : baseIds) {
    if (const auto role = LocalDataMgr::getCfg<RoleConfig>(id))
      troop.push_back({id, role->name, slot, Totals::ofRole(id, level)});
    ++slot;
  }
  return troop;
}

int powerOf(const Troop& troop) {
  int power = 0;
  for (const Fighter& fighter : troop) power += fighter.totals.power();
  return power;
}

}  // namespace server
