#pragma once

#include "game/state/Answer.h"
#include "game/state/tower/TowerUtil.h"
#include "net/commands/TowerCmd.h"

namespace features::tower {

struct Challenge {
  int multiple = 0;  ///< of the stars
};

inline void challenge(const TowerTarget& team, int multiple) {
  requestWith(Challenge{multiple}, TowerCmd::CHALLENGE_TOWER,
              TowerUtil::findTowerTargetIndexByBaseID(team.baseId));
}

struct BonusChoice {
  int key = 0, percent = 0;
  Callback<> refused;
};

/// Whoever goes on without the starting bonus is not asked again: after a login it may be spent.
inline void chooseBonus(const BonusChoice& choice) {
  TowerModel::instance()->isStartBonusChosen = true;
  requestWith(choice, TowerCmd::SELECT_TEMP_ATTRIBUTE,
              TowerUtil::findTowerAttributeIndexByKey(choice.key));
}

struct Swop {
  int id = 0;
};

inline void swopOne(int id) {
  requestWith(Swop{id}, TowerCmd::TOWER_SWOP_GOODS, id, 1);
}

}  // namespace features::tower
