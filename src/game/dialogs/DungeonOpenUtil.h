#pragma once

#include "game/state/goods/rewards/RewardData.h"
#include "records/Campaign.h"

namespace game {

/// Opens the windows that follow a won fight. `next` outlives them.
struct DungeonOpenUtil {
  /// The bonus goods if there are any, and then `openLvUpWin`. True when their window opened.
  static bool openBonusRewardView(const Gains& bonus, const Callback<>& next = {});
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
