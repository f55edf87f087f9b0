#pragma once

#include <array>
#include <string>

namespace game {

struct BagType {
  enum : int { DEFAULT = 1, EQUIP = 2, HERO = 3, TREASURE = 4, MUHON = 5, COUPONS = 6 };
};

/// The `mainType` of an item.
struct ItemBigType {
  enum : int {
    BUFF = 1,
    NORMAL = 2,
    BOX = 3,  ///< opened with the item `matchesId`, if it names one
    USE = 4,  ///< adds `actionValue` to the attribute `matchesId`
    COUPON = 5,
  };
};

/// The `childType` of an item that grants something of the player's when it is used.
struct EquipChildType {
  enum : int {
    USE_TYPE_MIN = 400,
    USE_TYPE_MAX = 499,
    TI_LI = 400,
    NAI_LI = 405,
    GOLD = 410,
    LINGQI = 415,
    SILVER = 420,
    SHENG_WAN = 425,
    CONTRIBUTE = 430,
    XIAN_HUN = 435,
    GOLD_CREAM = 440,
    HOOD_CREAM = 445,
    SOIL_CREAM = 450,
    WATER_CREAM = 455,
    FIRE_CREAM = 460,
  };
};

struct UseType {
  enum : int { USE_ITEM = 0, SELL_ITEM = 1 };
};

/// What follows once the treasure chips are listed.
struct AskTreasureChipsAction {
  enum : int { OPEN_ROB_PAGE = 1 };
};

struct EquipType {
  enum : int {
    WEAPON = 1,
    ARMO = 2,
    JEWEL = 3,
    TREASURE = 4,

    // The `mainType` of equipment and treasures: a hero wears one of each
    MAIN_WEAPON = 1,
    MAIN_ARMET = 2,
    MAIN_ARMOR = 3,
    MAIN_JEWEL = 4,
    MAIN_MOUNT = 5,
    MAIN_TREASURE = 6,
  };
};

struct RefineType {
  enum : int { ORDINARY = 1, MEDIUM = 2, ADVANCED = 3 };
};

struct StrengType {
  enum : int { ORDINARY_STRENG = 1, AUTO_STRENG = 2 };
};

/// What one touch does for a hero: put on the best gear, or strengthen what is worn.
struct OneKeyType {
  enum : int { ONE_KEY_EQUIP = 1, ONE_KEY_STRENG = 2 };
};

/// What it does that with.
struct DressType {
  enum : int {
    EQUIP = 1,  ///< and treasures
    MUHON = 2,
  };
};

/// The ways of hunting war souls.
struct HuntType {
  enum : int {
    ORDINARY = 1,
    TENCATCH = 2,
    PURPLE = 7,
    ORANGE = 8,
    BLUE = 9,  ///< the call that the VIP level limits
  };
};

struct ElementsType {
  enum : int { GOLDEN = 1, WOOD = 2, SOIL = 3, WATER = 4, FIRE = 5, NOTHING = 6 };
  static constexpr std::array ELEMENTS_ORDER{1, 2, 3, 4, 5};

  /// The attribute that counts the element's essence; 0 for what is no element.
  static int getPropertyByType(int type);
};

/// The sizes of a hero's card.
struct HeroCardType {
  enum : int { HERO_CARD_SMALL = 0, HERO_CARD_MIDDLE = 1, HERO_CARD_BIG = 2 };
};

/// Where an entry of the reward centre comes from.
struct RewardSourceType {
  enum : int {
    ARENA_RANK = 1,
    ALLIANCE_SEEK_GOLDEN = 2,
    DAILY_RANK = 3,
    TOWER_RANK = 4,
    ESCORT_RANK = 5,
    ESCORT_TASK = 6,
    BOSS_RANK = 7,
    BATTLE_RANK = 8,
    SYSTEM_SEND = 9,
    ARENA_BEST_RANK = 10,
    ESCORT_PROTECTS = 11,
    CLIENT_UPGRADE = 12,
    ACTIVITY_RECRUIT_RANK = 13,
    ACTIVITY_RECRUIT_SCORE = 14,
  };

  static std::string getNameByType(int type, const std::string& extraInfo);
};

}  // namespace game
