#pragma once

#include "game/formula/Compiler.h"

namespace game::formula {

/// The formulas of the configuration that both entry points know by name, with their arguments.
struct FormulaNumbers {
  // Experience to pass a level; n1 the level's base experience, n2 the star level
  static constexpr int PARNER_UPGADE = 1;
  // Silver of one strengthening; n1 the level's silver base, n2 the star
  static constexpr int EQUIP_STRENGTH = 2;
  // Gold of a bag extension; n1 its number, from 1
  static constexpr int EXTENDS = 3;
  // Base properties of a hero; n1 potential, n2 level, n3 rank, then …
  static constexpr int BASE_HP = 4;            // n4 vitality
  static constexpr int BASE_ATTACK = 5;        // n4 strength, n5 wakan
  static constexpr int BASE_DEFENS = 6;        // n4 strength
  static constexpr int BASE_SPELL_DEFENS = 7;  // n4 wakan
  static constexpr int FIGHT_POINT = 8;
  // Silver of a treasure's refinement; n1 its number, from 1, n2 the star
  static constexpr int TREASURE_REFINE = 9;
  // Silver of a rank-up; n1 the present rank, n2 the star level
  static constexpr int UPGRADE_COST = 10;
  // Cost of a rebirth; n1 the star level, n2 the rank or the refinements done
  static constexpr int SAMSARA = 11;
  static constexpr int GOOD_GENERAL_CD = 12;
  static constexpr int GOD_GENERAL_CD = 13;
  static constexpr int GOD_GENERAL_DRAW = 14;
  // Price of the next purchase; n1 base price, n2 rise, n3 purchases made, n4 highest price
  static constexpr int SHOP_PRICE_ADD = 15;
  // Duplicates that an equipment upgrade takes; n1 the rank, n2 base amount, n3 rise with the rank
  static constexpr int EQUIP_UPGRADE = 16;
  static constexpr int LOTTERY = 17;
  // Silver of a won and of a lost fight against a player; n1 the player level
  static constexpr int LOOT_TREASUE1 = 18;
  static constexpr int LOOT_TREASUE2 = 19;
};

struct FormulaUtil : FormulaNumbers {
  // Cost of another refresh of a caravan; n1 the refreshes made
  static constexpr int ESCORT_REFRESH_COST = 20;
  // Gold of buying back energy, stamina, and fruit for either; n1 the times it was done
  static constexpr int BACK_RESOURCES_ENERGY = 48;
  static constexpr int BACK_RESOURCES_NAILI = 49;
  static constexpr int BACK_RESOURCES_FRUIT_ENERGY = 50;
  static constexpr int BACK_RESOURCES_FRUIT_NAILI = 51;

  /// What the formula gives, with its fraction; no value when the configuration lacks it.
  static Value getFormlua(int type, std::initializer_list<Variable> param = {});
  /// The same for the arguments n1, n2 and so on.
  static Value numbered(int type, std::initializer_list<double> arguments);
};

}  // namespace game::formula
