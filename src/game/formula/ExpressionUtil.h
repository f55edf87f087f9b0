#pragma once

#include "game/formula/FormulaUtil.h"

namespace game::formula {

struct ExpressionUtil : FormulaNumbers {
  // Seconds until the next attack on the world boss; n1 the attacks lost so far
  static constexpr int BOSS_REVIVE_TIME = 22;
  // Silver of a lost run in the tower; n1 the stars gained
  static constexpr int SILVER_BOSS_OR_TOWER = 23;
  // Gold of attacking the world boss at once; n1 the times it was done in this wait
  static constexpr int BOSS_REVIVE = 30;
  // Cost of other cards to choose from; n1 the changes made
  static constexpr int DONGFU_CHANGE_CARD = 35;
  // Gold of a throw of the dice; n1 its number, n2 the free throws, n3 the dice items used
  static constexpr int MAZE_TOUZI_GOLD = 36;
  // Percent chance that a servant escapes; n1 how often it bled
  static constexpr int PUNISH_RUN_RATE = 37;
  // Items that a treasure's refinement takes; n1 the refinements done, n2 the star
  static constexpr int TREASURE_REFINE_COST = 47;
  // Experience of a won stage; n1 the energy it cost, n2 the player level
  static constexpr int COST_ENERGY_LEVEL_WIN_EXP = 52;
  // Experience of a won and of a lost fight against a player; n1 the stamina it cost, n2 the level
  static constexpr int COST_NAILI_FIGHT_WIN_EXP = 53;
  static constexpr int COST_NAILI_FIGHT_LOSE_EXP = 54;
  // Score of a layer of the tower; n1 the layer, a multiple of 5, n2 the difficulty
  static constexpr int TOWER_REWARD = 58;
  // Cost of a revival in the tower; n1 the revivals made
  static constexpr int TOWER_REVIVE = 59;

  /// What the formula gives for the arguments n1, n2 and so on, cut to a whole number; 0 when the
  /// configuration lacks it.
  template <class... Args>
  static std::int32_t expression(int id, const Args&... args) {
    return FormulaUtil::numbered(id, {Value(args).number()...}).integer();
  }
};

}  // namespace game::formula
