/*
 * Gives names to animation numbers in two separate sets, one for the animations and one for the
 * frame tweens. The sets overlap, so a number means nothing without its set: 27 is DRAW_BACK in
 * the first and TIPS_VIEW in the second.
 */
#pragma once

namespace data {

/// Animations in the space "ui".
struct EffectType {
  enum : int {
    TIPS_EFFECT = 5,
    GET_EFFECT = 6,
    RECRUIT = 8,
    STRENGTH = 9,
    STRENGTH_2 = 10,
    STRENGTH_3 = 11,
    STRENGTH_4 = 12,
    STRENGTH_5 = 13,
    RECRUIT_FADE = 14,
    DA_NAO_TIAN_GONG = 24,
    PROLOGUE = 25,
    DRAW_FRONT = 26,
    DRAW_BACK = 27,
    GOLD_FRONT = 28,
    HOOW_FRONT = 29,
    SOIL_FRONT = 30,
    WATER_FRONT = 31,
    FIRE_FRONT = 32,
    ONE_FRONT = 33,
    TWO_FRONT = 34,
    THREE_FRONT = 35,
    FOUR_FRONT = 36,
    FIVE_FRONT = 37,
    ELEMENTS_ACTIVATE = 38,
    // From here to FIVE_BACK each number is its front partner's plus 10: HOOW_FRONT is 29 and
    // HOOW_BACK 39. GOLD_FRONT has no such partner, as 38 is ELEMENTS_ACTIVATE.
    HOOW_BACK = 39,
    SOIL_BACK = 40,
    WATER_BACK = 41,
    FIRE_BACK = 42,
    ONE_BACK = 43,
    TWO_BACK = 44,
    THREE_BACK = 45,
    FOUR_BACK = 46,
    FIVE_BACK = 47,
    DRAW_STICKS = 48,
    FIGHT_MARKER = 49,
    TREASURE_COMPOUND = 55,
    TREASURE_STRENGTH = 57,
    EQUIP_REFINE = 58,
    EQUIP_UPGRADE = 60,
    TREASURE_REFINE = 61,
    MALE_STAND = 62,
    FEMALE_STAND = 63,
    MALE_WALK = 64,
    FEMALE_WALK = 65,
    MALE_MONSTER = 66,
    FEMALE_MONSTER = 67,
    ONLINE_AWARD = 70,
    DONGFU_GET_REWARD = 83,
    ROB_SUCCESS = 84,
    EQUIP_REFINE_CRIT = 89,
    EQUIP_REFINE_SUPER_CRIT = 90,
    // 91 to 94 follow the order of ColorType's GREEN to ORANGE, 3 to 6, at a distance of 88.
    EQUIP_SUIT_GREEN = 91,
    EQUIP_SUIT_BLUE = 92,
    EQUIP_SUIT_PURPLE = 93,
    EQUIP_SUIT_ORANGE = 94,
    BOSS_SILVER_EFFECT = 95,
    ARROW = 100,
    ESCORT_TIPS = 105,
    DUNGEON_TIPS = 106,
    ARENA_TIPS = 107,
    ROB_TIPS = 108,
    ROB_QIANG = 109,
    PASS_LV_TIPS = 110,
    LEVEL_MAP_BTN = 111,
    ELITE_LEVEL_MAP_BTN = 112,
  };
};

/// Frame tweens.
struct EffectDataType {
  enum : int {
    DRAW_CARD = 15,  ///< the three cards after a fight against a player
    DONGFU_GET_REWARD_ITERM = 23,
    TIPS_VIEW = 27,  ///< a toast comes and goes
  };
};

}  // namespace data
