#pragma once

#include "game/Words.h"

namespace game {

/// The base amounts of the estate's rewards at a player's level.
struct TreeConfig : Counted {
  int id = 0;  ///< the player's level
  int exp = 0;
  int silver = 0;
  int xianHun = 0;
  int lingQi = 0;
  int golden = 0;
};

/// A level of the fruit tree. Additions are thousandths.
struct TreeLevelConfig : Counted {
  int id = 0;
  int level = 0;      ///< the player's level that reaches it,
  int vipLevel = 0;   ///< or else the VIP level
  int fruitNums = 0;  ///< open slots
  int gainNums = 0;   ///< picks a day
  int expAddition = 0;
  int silverAddition = 0;
  int xianHunAddition = 0;
  int lingQiAddition = 0;
  int goldenAddition = 0;
  int offerSilverAddition = 0;
  int offerLingQiAddition = 0;
};

/// A grade of fruit. The percents are thousandths of the amounts of `TreeConfig`.
struct TreeFruitConfig : Counted {
  int id = 0;
  int growTime = 0;   ///< minutes of one period
  int nextRealm = 0;  ///< the stage after this one; the largest of all is the ripe one
  int nextRate = 0;
  int expFruit = 0;
  int expFruitRate = 0;
  int silverFruit = 0;
  int silverFruitRate = 0;
  int xianHunFruit = 0;
  int xianHunFruitRate = 0;
  int lingQiFruit = 0;
  int lingQiRate = 0;
  int goldenFruit = 0;
  int goldenFruitRate = 0;
  int itemFruit = 0;
  int itemFruitRate = 0;
  int expPercent = 0;
  int silverPercent = 0;
  int xianHunPercent = 0;
  int lingQiPercent = 0;
  int goldenPercent = 0;
  std::string item;  ///< the goods of an item fruit
};

/// A hand of the card game. Percents and additions are thousandths.
struct TreeOfferConfig : Counted {
  int id = 0;     ///< of `HandValue`
  int index = 0;  ///< its line in the reward panels, from 1
  std::string cardName;
  std::string describe;
  int silverPercent = 0;  ///< for a hand of elements
  int lingQiPercent = 0;  ///< for a hand of numbers
  int nextSilverAddition = 0;
  int nextLingQiAddition = 0;
  int boxId = 0;
};

/// A layer of the maze.
struct TreeLayerConfig : Counted {
  int id = 0;
  int coordId = 0;  ///< of `TreeTreasureHuntConfig`
};

/// A path through the maze.
struct TreeTreasureHuntConfig : Counted {
  int id = 0;
  std::string coord;  ///< "x_y|x_y|…" on the grid: the start, then a node for each step
};

/// A step of the maze.
struct HuntTreasureConfig : Counted {
  int id = 0;
  int step = 0;  ///< from 1
  int layer = 0;
  int type = 0;  ///< of `HuntTreasureType`
  int npcId = 0;
  std::string reward;
  int skin = 0;  ///< of `MazeRewardType`
};

/// The text of a line in the tree's or the servants' log.
struct FruitRecordConfig : Counted {
  int id = 0;
  std::string content;
};

void registerDongfuConfigs();

}  // namespace game
