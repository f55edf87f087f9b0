#pragma once

#include "game/Words.h"
#include "game/state/goods/rewards/RewardData.h"
#include "records/Activities.h"

namespace features::hall {

/// A prize wheel as the texts of its activity describe it.
struct Wheel {
  static constexpr int LEN = 10;
  /// The highlight passes the boxes in this order; slot i stands at position `SEQUENCE[i] - 1`.
  static constexpr std::array<int, LEN> SEQUENCE{1, 10, 4, 6, 8, 2, 9, 3, 5, 7};

  explicit Wheel(const ActivityDetail& activity);

  int freeSpinsLeft() const;
  /// The goods of a result, numbered from 1; nothing for one outside the ring.
  std::optional<RewardVO> prize(int result) const;
  static int matchReward2(int result) { return SEQUENCE.at(result - 1) - 1; }
  /// Writes that many results into the activity's score and counts.
  static void countSpins(ActivityDetail& activity, int results);
  /// Html.
  static std::string rules(const ActivityDetail& activity);

  struct Step {
    int position;
    int wait;  ///< milliseconds since the step before
    bool operator==(const Step&) const = default;
  };
  /// The highlight's way: to position 0, five laps, to `overshoot` + 1 behind the target, and from
  /// there ever slower round to the target. `overshoot` is 0, 1 or 2.
  static std::vector<Step> roll(int from, int target, int overshoot);

  std::vector<RewardVO> slots;
  int freeSpins = 0, spinLimit = 0;
  std::string price;
  int scoreStep = 0;  ///< earns another free spin
  int leastRankedScore = 0;
  std::string firstMark;  ///< of the score rewards
  std::string rank;       ///< the player's
  int spins = 0, freeSpinsUsed = 0;
};

}  // namespace features::hall
