/*
 * Gives each attribute of players, heroes and fight units a fixed number and gathers some of these
 * numbers into ordered groups. The enum serves code that wants one attribute by name; the arrays
 * serve code that goes through several. The arrays repeat the numbers as literals, so whoever
 * changes a number in the enum must change it in the arrays too.
 */
#pragma once

#include <array>

namespace game {

/// What players, heroes and fight units have, each under a number.
struct PlayerAttributeKeys {
  // Unscoped and based on int, so a constant can be used as a plain int key without a cast.
  enum : int {
    GOLDEN = 1,
    SILVER = 2,
    PLAYER_EXP = 3,
    ENERGY = 4,
    NAI_LI = 5,  ///< stamina
    LING_QI = 6,
    XIAN_HUN = 7,
    CONTRIBUTION = 8,
    PRESTIGE = 9,
    ESCORT_SCORE = 10,
    BOSS_SCORE = 11,
    // The numbering has gaps, here 12 to 15 and 18, so a loop from the first to the last number
    // would meet keys without a name.
    MAX_ENERGY = 16,
    MAX_NAI_LI = 17,
    VIP_LEVEL = 19,
    RECHARGE_AMOUNT = 20,
    ELEMENTS_GOLDEN = 21,
    ELEMENTS_WOOD = 22,
    ELEMENTS_SOIL = 23,
    ELEMENTS_WATER = 24,
    ELEMENTS_FIRE = 25,
    GUIDE = 26,  ///< the step of the guide that the server keeps
    TOWER_SCORE = 27,
    WELFARE = 49,
    PLAYER_LEVEL = 50,
    ITEM_BAG_SIZE = 51,
    EQUIP_BAG_SIZE = 52,
    TREASURE_BAG_SIZE = 53,
    HERO_BAG_SIZE = 54,
    VITALITY = 71,
    STRENGTH = 72,
    WAKAN = 73,
    POTENTIAL = 74,
    FIGHTING_CAPACITY = 80,

    // Damage from and to heroes of an element, in percent
    FROM_JIN_RECUDE_DAMAGE_PERCENT = 90,
    TO_JIN_ADD_DAMAGE_PERCENT = 91,
    // From here on TO comes before FROM, while for JIN it is the other way round: 90 is FROM_JIN
    // but 92 is TO_MU. So neither even and odd numbers nor a fixed step tell the two directions
    // apart.
    TO_MU_ADD_DAMAGE_PERCENT = 92,
    FROM_MU_RECUDE_DAMAGE_PERCENT = 93,
    TO_SHUI_ADD_DAMAGE_PERCENT = 94,
    FROM_SHUI_RECUDE_DAMAGE_PERCENT = 95,
    TO_HUO_ADD_DAMAGE_PERCENT = 96,
    FROM_HUO_REDUCE_DAMAGE_PERCENT = 97,
    TO_TU_ADD_DAMAGE_PERCENT = 98,
    FROM_TU_REDUCE_DAMAGE_PERCENT = 99,

    // Fights
    MAX_HP = 100,
    HP = 101,
    ATTACK = 102,
    PHYSICAL_DEFENSE = 103,
    SPELL_DEFENSE = 104,
    INIT_POWER = 105,
    HIT = 106,
    DODGE = 107,
    CRIT = 108,
    ANTI_CRIT = 109,
    CRIT_DAMAGE = 110,
    ANTI_CRIT_DAMAGE = 111,
    BLOCK = 112,
    STRIKE = 113,
    FINAL_REDUCE_DAMAGE = 114,
    FINAL_DAMAGE = 115,
    FINAL_REDUCE_PHYSICAL_DAMAGE = 116,
    FINAL_REDUCE_SPELL_DAMAGE = 117,
    POWER = 118,
    CURE = 119,
    CURED = 120,
    FIGHT_BACK = 121,
    BASE_HP_PERCENT = 122,
    BASE_ATK_PERCENT = 123,
    PHYSICAL_DEFENSE_PERCENT = 124,
    SPELL_DEFENSE_PERCENT = 125,
    DEFENSE_PERCENT = 126,
  };

  // Groups, in the order in which screens and requests go through them
  static constexpr std::array LEVELUP_ATTRS{3, 50, 16};
  // HP, ATTACK and the two defenses. Both the type and the length of these arrays are deduced, so
  // an entry can be added without changing a count.
  static constexpr std::array EQUIP_ATTR_KEYS{101, 102, 103, 104};
  static constexpr std::array EQUIP_REFINE_ATTR_KEYS{114, 115};
  static constexpr std::array TREASURE_ATRR_KEYS{101, 102};
  static constexpr std::array TREASURE_BASE_ATTR_KEYS{122, 123, 108, 109, 106, 107, 112,
                                                      113, 119, 120, 101, 102, 103, 104};
  // Each number from HP to FIGHT_BACK without a gap; the percentages from 122 on are not among
  // them.
  static constexpr std::array FIGTH_ATTRS{101, 102, 103, 104, 105, 106, 107, 108, 109, 110, 111,
                                          112, 113, 114, 115, 116, 117, 118, 119, 120, 121};
  // HP, MAX_HP and POWER, with the current value before its maximum.
  static constexpr std::array FIGTH_UNIT_ATTRS{101, 100, 118};
  /// What a login asks the server for.
  static constexpr std::array BASE_ATTRIBUTE_KEY{1, 2, 3,  4,  5,  80, 16, 17, 50, 6,  19, 9,  54,
                                                 7, 8, 52, 53, 26, 20, 25, 21, 23, 24, 22, 10, 27};
};

}  // namespace game
