#pragma once

#include "game/Words.h"
#include "records/Campaign.h"

namespace game {

/// Opens the windows that follow a won fight. `next` outlives them.
struct DungeonOpenUtil {
  /// The bonus goods if there are any to show, and then `openLvUpWin`. True when their window
  /// opened; otherwise they are applied at once.
  static bool openBonusRewardView(const Callback<>& next = {});
  /// Gives the player what the campaign's model still holds as bonus.
  static void applyBonusRewards();
  /// True when the player's level has risen and its window opened. Otherwise `next` follows at
  /// once, unless `autoCallFun` is false.
  static bool openLvUpWin(const Callback<>& next = {}, bool autoCallFun = true);
  /// Not for players whom the guide still leads.
  static void openLevelPassTipsWin(const Ref<DungeonInfo>& nextChapter);
  /// The box is its stars and its place, joined by "_".
  static void openLevelBoxRewardWin(const Ref<DungeonInfo>& chapter, const std::string& box,
                                    const Callback<>& next = {});
};

}  // namespace game
