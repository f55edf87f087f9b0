#pragma once

#include "game/Words.h"

namespace game {

/// Entries that tell where any goods of a category can be had; the code is their `type` and their
/// `baseID`.
struct QuickGuideType {
  enum : int {
    NONE_CARD = 1000,
    NONE_EQUIP = 1100,
    NONE_TREASURE = 1200,
    NONE_MUHON = 1300,
    NONE_ITEM = 1400,
    NONE_MOUNT = 1500,
  };
};

/// The equipment that suits a level of the player.
struct GainEquipConfig : Counted {
  int baseID = 0;
  int lv = 0;
  int weapon = 0, jewel = 0, armet = 0, armor = 0;
};

/// Opens the window that tells where goods can be had.
struct QuickGuideUtil {
  /// `type` is an `ItemType` or a `QuickGuideType`. False, and nothing opens, without such an
  /// entry.
  static bool openLevelQuickGuideView(int type, int baseID, int pos = 0);
  /// For an empty slot of that main type. Always false: the caller has nothing to offer.
  static bool openLevelQuickGuideViewByEquipType(int equipType);
};

}  // namespace game
