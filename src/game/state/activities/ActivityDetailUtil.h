#pragma once

#include "game/state/goods/rewards/RewardData.h"
#include "records/Activities.h"

namespace game {

/// What a limited recruiting offers.
struct RecruitInfos {
  struct ScoreReward {
    int score = 0;
    std::vector<RewardVO> goods;
  };

  std::vector<int> cards;  ///< base ids of the featured heroes
  int cardCount = 0;
  int scorePerFreeDraw = 0;
  std::vector<ScoreReward> scoreRewards;
  int leastRankedScore = 0;
};

/// Reads the texts of a limited recruiting. The detail may be missing everywhere.
struct ActivityDetailUtil {
  using Detail = Ref<ActivityDetail>;

  /// The fields of `values`.
  enum : int {
    RECRUIT_CONDITION,
    RECRUIT_RANK,
    RECRUIT_FREE,  ///< when the next free draw is due
    RECRUIT_HAD_TIMES,
    RECRUIT_TIMES,
    RECRUIT_ROUND,
    RECRUIT_USED_TIMES,  ///< free draws taken on score
    RECRUIT_FAIL_TIMES,
  };
  /// The pieces of `info`.
  enum : int {
    RECRUIT_CARDS,
    RECRUIT_CARD_COUNT,
    RECRUIT_GET_FREE,
    RECRUIT_INTEGRAL_REWARD,
    RECRUIT_RANK_MIN_INTEGRAL,
  };

  static int getRecruitIntegral(const Detail& info) { return info ? info->value2 : 0; }
  /// `RECRUIT_FREE` in milliseconds. 0 without any values; not a number for a missing field.
  static double getRecruitValues(const Detail& info, int type);
  /// Missing pieces are empty.
  static RecruitInfos getRecruitInfos(const Detail& info);
  /// The draws left before a purple card.
  static int recruitPurpleTimes(const Detail& info);
  static bool isRecruitFreeTime(const Detail& info);
  static bool isRecruitFreeIntegral(const Detail& info);
  static bool isRecruitFinish(const Detail& info);

  /// "code_count", where the code is the kind times 100000 and the base id.
  static RewardVO getRewardTypeAndBase(std::string_view info);
};

}  // namespace game
