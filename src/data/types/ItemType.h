#pragma once

#include <array>

namespace data {

/// Kinds of goods, as they stand in rewards, goods texts (kind_id_count) and tables, with what the
/// id of such goods is.
struct ItemType {
  enum : int {
    ITEM = 0,      ///< of `ItemConfig`
    CARD = 1,      ///< of `RoleConfig`
    PROPERTY = 2,  ///< a player attribute, of `AttributeConfig`
    EQUIP = 3,     ///< of `EquipConfig`
    TREASURE = 4,  ///< of `TreasureConfig`
    BOX = 5,
    CARD_CHIP = 6,      ///< the hero's, of `RoleConfig`
    EQUIP_CHIP = 7,     ///< the piece's, of `EquipConfig`
    TREASURE_CHIP = 8,  ///< of `TreasureChipConfig`
    MUHON = 9,          ///< of `MuhonConfig`
    PLAYER = 50,
    OTHER = 51,
    ICON = 99,    ///< a picture, of `AttributeConfig`
    SKILL = 100,  ///< a skill
  };
  static constexpr std::array SIMPLE_IMG = {0, 1, 2, 3, 4, 5, 6, 7, 8, 99, 9, 100};
};

}  // namespace data
