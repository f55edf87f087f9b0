#pragma once

#include "data/tables/Configs.h"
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

/// The head of the where-to-get window.
struct QuickGuideData {
  std::string name = {};  ///< html
  std::string desc = {};
  std::string iconPath = {};
  std::string num = {};  ///< how many the player has, in words; empty for a category
  int starLevel = 0;
};

/// What is needed to open the where-to-get window again as it was.
class IQuickGuideWin {
 public:
  virtual ~IQuickGuideWin() = default;
  virtual Ref<GainConfig> config() const = 0;
  virtual double listPosition() const = 0;
};

/// Opens the window that tells where goods can be had.
struct QuickGuideUtil {
  /// `type` is an `ItemType` or a `QuickGuideType`. False, and nothing opens, without such an
  /// entry.
  static bool openLevelQuickGuideView(int type, int baseID, int pos = 0);
  /// For an empty slot of that main type. Always false: the caller has nothing to offer.
  static bool openLevelQuickGuideViewByEquipType(int equipType);
  /// Empty for goods that their table lacks.
  static QuickGuideData handlerLevelQuickGuideData(const GainConfig& row);

  static void closeLevelQuickGuideWin();
  /// Remembers the window, if it is open, for the fight's result to bring it back.
  static void closeLevelQuickGuideWinForBattle();
  /// False when none is remembered.
  static bool reopenLevelQuickGuideWin();
};

}  // namespace game
