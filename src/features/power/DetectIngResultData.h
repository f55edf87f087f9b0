#pragma once

#include "data/tables/Configs.h"
#include "game/Words.h"

namespace features::power {

/// What a player of that level could have reached in each item of `DetectCapacityType`.
struct DetectCapacityConfig : Counted {
  int id = 0, level = 0;
  int value1 = 0, value2 = 0, value3 = 0, value4 = 0, value5 = 0, value6 = 0, value7 = 0,
      value8 = 0, value9 = 0, value10 = 0, value11 = 0, value12 = 0, value13 = 0, value14 = 0,
      value15 = 0, value16 = 0, value17 = 0, value18 = 0;

  int valueOf(int item) const;
};

void describeDetectCapacityConfig();
/// At the player's level, for all the heroes or pieces that the item sums over; 0 without a row.
int referenceOf(int item);

/// One item of a check.
struct DetectIngResultData : Counted {
  static constexpr int WAITING = -1, BEST_STATUS = 4;
  static constexpr std::array<std::uint32_t, 5> COLOR_ARR{0xFF0000, 0xFF9900, 0xFFFF00, 0x00FF00,
                                                          0x00CCFF};

  /// `percent` is a hundredth of the weights of all items of the check.
  DetectIngResultData(Ref<DetectCapacityDescConfig> row, double percent)
      : row(std::move(row)), rate(percent > 0 ? this->row->rate / percent : 0) {}

  bool waiting() const { return curResult == WAITING; }
  int curScore() const { return waiting() ? 0 : toInt32(curResult * rate); }
  int bestScore() const { return waiting() ? 0 : toInt32(bestResult * rate); }
  int progress() const;
  /// From 0, far behind, to `BEST_STATUS`.
  int tipStatus() const;
  std::uint32_t resultColor() const { return COLOR_ARR[tipStatus()]; }
  bool isShow() const { return bestResult > 0 && (row->fullShow || curResult < bestResult); }

  const Ref<DetectCapacityDescConfig> row;
  const double rate;  ///< its share of 100
  int curResult = WAITING, bestResult = 0;
  int index = 0;         ///< in the list
  bool enabled = false;  ///< once the check has ended
};

}  // namespace features::power
