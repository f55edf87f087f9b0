#pragma once

#include "records/Record.h"

/// The player's estate: fruit tree, card game, dice maze and servants.
namespace records {

struct Fruit : Counted {
  int fruitId = 0;
  int fruitType = 0;         ///< of `DongfuFruitType`
  int level = 0;             ///< of `TreeFruitConfig`
  double startTime = Unset;  ///< of the stage that it is in
  int amount = 0;            ///< stages grown
};

/// One line of the fruit tree's log.
struct FruitGrowRecord : Counted {
  int templateId = 0;  ///< of `FruitRecordConfig`
  std::string info;    ///< what the template's marks stand for, joined by "_"
};

/// One line of the servants' log.
struct DongfuRecord : Counted {
  int templateId = 0;  ///< of `FruitRecordConfig`
  std::string info;    ///< what the template's marks stand for, joined by "_"
};

/// The card game.
struct PlayerTree : Counted {
  int rewardTimes = 0;       ///< games played today
  int changes = 0;           ///< cards changed in this game
  std::string cardOrder;     ///< "1_2_3_4_5|1_2_3_4_5", the elements and the numbers dealt
  std::string lastCardType;  ///< what both hands of the last game were worth, joined by "_"
};

/// The dice maze.
struct PlayerMaze : Counted {
  int layer = 0;
  int step = 0;
  int totalHunts = 0;  ///< dice rolled today
  int useItems = 0;    ///< dice items used
};

/// A player who can be made a servant, or the player's own master.
struct ServantVO : Counted {
  double playerId = Unset;  ///< of a master: 0 and less for none
  int level = 0;
  std::string name;
  int fightCapcity = 0;
  int baseId = 0;  ///< the hero on the portrait
};

/// One of the player's servants.
struct CellMemberVo : Counted {
  double playerId = Unset;
  std::string name;
  double beInTime = Unset;  ///< when the servant was taken
  int baseId = 0;           ///< the hero on the portrait
  int bleedNums = 0;        ///< punishments, the last of them at `bleedTime`
  int level = 0;
  double bleedTime = Unset;
};

/// A friend who can be called for help.
struct FriendFighter : Counted {
  double playerId = Unset;
  int fightCapcity = 0;
  std::string name;
};

}  // namespace records
