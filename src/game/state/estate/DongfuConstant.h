#pragma once

namespace game {

struct DongfuFruitType {
  enum : int {
    SMALL_FRUIT,  ///< has no kind yet, and gives nothing
    EXP_FRUIT,
    SILVER_FRUIT,
    XIANHUN_FRUIT,
    LINGQI_FRUIT,
    GOLDEN_FRUIT,
    ITEM_FRUIT,
  };
};

/// What is done with a fruit.
struct OperateType {
  enum : int { PICK_FRUIT = 1, DISCARD_FRUIT };
};

/// What five cards are worth; the ids of `TreeOfferConfig`.
struct HandValue {
  enum : int { DOUBLE = 1, DOUBLE_2, THROW, THROW_DOUBLE = 5, FIVE_STRAIGHT, FOUR, FIVE };
};

/// What is done with a servant: punishments for silver, spirit energy and immortal soul; release.
struct ServeType {
  enum : int { PERFORMERS, BACK_RUBS, POUR_TEA, COME_OUT };
};

/// What waits on a step of the maze.
struct HuntTreasureType {
  enum : int { FIGHT_WIN_REWARD = 1, GET_REWARD };
};

/// The frames of a maze node's skin.
struct MazeRewardType {
  enum : int {
    START_PT = 1,
    SILVER_KEY,
    GOLD_KEY,
    SILVER_BOX,
    GOLD_BOX,
    SILVER,
    GOLD,
    LINGQI,
    MONSTER,
    BOSS,
  };
};

struct DongfuConstant {
  static constexpr int FRUIT_TOTAL_COUNT = 7;
  static constexpr int MAX_SERVANT_COUNT = 3;

  // Items, and how many one use takes
  static constexpr int SHANG_SHANG_QIAN = 2018;  ///< pays for a deal of cards
  static constexpr int XIAN_LU = 2005;           ///< makes a fruit grow
  static constexpr int TOU_ZI = 2010;            ///< pays for a roll in the maze
  static constexpr int COST_XIANLU = 1;
  static constexpr int COST_DICE = 1;

  static constexpr int DONGFU_PERSENT = 1000;  ///< divides the shares of the estate's tables
  static constexpr int PUNISH_PERSENT = 100;
  static constexpr int REFRESH_CD = 10000;  ///< milliseconds between two lists of candidates

  // From the maze's grid to its panel: the origin, then x and y for each grid x and grid y
  static constexpr int START_X = 260, START_Y = -5;
  static constexpr int START_X_X = 62, START_Y_X = -62;
  static constexpr int START_X_Y = 37, START_Y_Y = 37;
};

}  // namespace game
