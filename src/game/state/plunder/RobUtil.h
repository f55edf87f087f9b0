#pragma once

#include "game/state/goods/GoodsConfigs.h"

namespace game {

struct RobUtil {
  /// Whether a shield with that end still holds.
  static bool isInAvoid(double time) { return Managers::maintimes().time() < time; }
  /// The whole hours that a bought shield lasts.
  static int avoidHours();

  /// The words for a `RateType`; "" for anything else.
  static std::string getRobRate(int rateType);
  static void setRateToMC(Clip& mc, int rateType);

  /// What the tab of a `Chiptype` lists: treasures that are always shown, and before them those of
  /// which the player has a chip. The best come first.
  static std::vector<Ref<TreasureConfig>> getShowTreasureChipByType(int type);
  /// Goes to the frame that has a place for each chip of the treasure, if there is one.
  static void setChipCountByBaseId(Clip& movie, int baseId);
  /// The circle under that many chips, or nothing.
  static Ref<Node> getChipBg(int len);
};

}  // namespace game
