#pragma once

#include "records/Record.h"

/// The caravan escort, the tower and the blood war.
namespace records {

struct PlayerEscort : Counted {
  int score = 0;
  int baseId = 0;          ///< kind of the caravan, of `EscortConfig`
  int robs = 0;            ///< robberies made
  int robbeds = 0;         ///< robberies suffered
  int protects = 0;        ///< friends protected
  double endTime = Unset;  ///< when the caravan arrives
  int rank = 0;            ///< 0 and less for none
  int freshAmount = 0;     ///< how often the kind was drawn anew for gold
  int amount = 0;          ///< caravans sent
  int speed = 0;           ///< above 0 when the caravan is sped up
};

/// A caravan on the map.
struct EscortPlayer : Counted {
  double playerId = Unset;
  std::string name;
  int level = 0;
  int baseId = 0;
  int type = 0;  ///< kind of the caravan, of `EscortConfig`
  int robbeds = 0;
  double endTime = Unset;    ///< when it arrives
  int flag = 0;              ///< flag 1: an enemy's; flag 2: sped up
  double protecter = Unset;  ///< 0 for none
  std::string protecterName;
  int protecterLevel = 0;
  int protecterFightCapcity = 0;
};

/// A friend who can protect the player's caravan.
struct EscortInvitee : Counted {
  double playerId = Unset;
  std::string name;
  int level = 0;
  int fightCapcity = 0;
};

struct EscortRank : Counted {
  double playerId = Unset;
  std::string name;
  int level = 0;
  int score = 0;
  int rank = 0;
  int fightCapcity = 0;
};

/// How often the player bought one offer of the tower's shop.
struct TowerSwopInfo : Counted {
  int swopId = 0;  ///< of `TowerSwopConfig`
  int amount = 0;  ///< today
  int totalAmount = 0;
};

struct PlayerTower : Counted {
  int type = 0;        ///< of the run, in `TowerConfig`
  int challenges = 0;  ///< runs made today
  int layer = 0;       ///< layers cleared in this run
  int stars = 0;       ///< not yet spent on bonuses
  int maxLayer = 0;
  int maxStars = 0;
  int estimateRank = 0;
  int totalStars = 0;  ///< gained in this run
  int topLayer = 0;    ///< from which the next score reward counts
  int status = 0;      ///< 1: lost, the run waits for a revive or a reset
  int revives = 0;
  std::vector<Ref<TowerSwopInfo>> swopInfo;
};

/// One enemy team of the layer.
struct TowerTarget : Counted {
  int baseId = 0;
  std::string name;
  int level = 0;
  std::vector<int> heroBaseIds;  ///< of `MonsterConfig`, one a place; 0 for an empty one
};

/// A bonus for the rest of the run that stars can buy.
struct TowerAttribute : Counted {
  int key = 0;    ///< of `PlayerAttributeKeys`
  int value = 0;  ///< in percent
  int costStar = 0;
};

struct TowerRankPlayer : Counted {
  double playerId = Unset;
  std::string name;
  int level = 0;
  int maxLayers = 0;
  int maxStars = 0;
  int continueRank = 0;
};

/// Another player's won fight against one stage of the blood war.
struct BloodWarReport : Counted {
  int monsterType = 0;  ///< the stage, from 1 to 6
  std::string playerName;
  int fightCapcity = 0;
  double fightRecordId = Unset;
};

}  // namespace records
