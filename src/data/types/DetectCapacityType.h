#pragma once

namespace data {

/// Items of the check of the player's power: ids of `DetectCapacityDescConfig`, and n of the fields
/// `value` n of `DetectCapacityConfig`.
struct DetectCapacityType {
  enum : int {
    PLAYER_DESTINY = 1,
    PLAYER_ALLIANCE_SKILL = 2,
    PLAYER_PHASE = 3,
    HERO_STRENGTH = 4,
    HERO_PHASE = 5,
    HERO_ELEMENTS = 6,
    EQUIP_DRESS = 7,
    EQUIP_QUALITY = 8,
    EQUIP_STRENGTH = 9,
    EQUIP_REFINE = 10,
    EQUIP_PHASE = 11,
    TREASURE_DRESS = 12,
    TREASURE_QUALITY = 13,
    TREASURE_STRENGTH = 14,
    TREASURE_REFINE = 15,
    MUHON_DRESS = 16,
    MUHON_QUALITY = 17,
    MUHON_STRENGTH = 18,
  };
};

}  // namespace data
