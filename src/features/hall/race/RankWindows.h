#pragma once

#include "game/state/activities/ActivityModel.h"
#include "game/state/goods/rewards/RewardData.h"
#include "game/widgets/frames/BaseEquipAlertWin.h"
#include "game/widgets/lists/ListRow.h"

namespace features::hall {

/// Names in "scoreDescTF" what the race measures.
void showScoreHeader(const Skin& skin, const ActivityDetail& race);

struct RacePlace {
  Ref<PlayerActivityRankVO> vo;
  bool isThree = false;  ///< among the leaders, who may wear medals
};

/// The ranking of a race, as it stood when the window was opened.
class RankActivityRankWin : public BaseEquipAlertWin {
 public:
  explicit RankActivityRankWin(const Ref<ActivityDetail>& race);

  /// Up to three leaders as they come, never more than half; then the others by rank.
  static std::vector<RacePlace> placesOf(ActivityRanking ranking);
};

class RankActivityRender : public ListRow<RacePlace> {
 public:
  RankActivityRender() : ListRow("GeneralActivity.RankComp") {}

 private:
  void show(const RacePlace& place) override;
};

/// The goods of the player's tier.
class RankActivityWin : public BaseEquipAlertWin {
 public:
  explicit RankActivityWin(const std::vector<RewardVO>& goods);
};

}  // namespace features::hall
