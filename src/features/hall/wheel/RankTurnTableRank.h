#pragma once

#include "features/hall/HallPage.h"
#include "game/widgets/lists/ListRow.h"

namespace features::hall {

/// Under the wheel: the player's rank, score and gold, the introduction and the ranking.
class RankTurnTableRank : public View {
 public:
  explicit RankTurnTableRank(Ref<ActivityDetail> detail);
  void update();
  /// Only the score.
  void updateValue();
  /// What `update` leaves alone.
  void updateGold();

 private:
  const HeldActivity _activity;
  const Skin _skin{*this, "GeneralActivity.RankRankComp"};
};

class RankRangeRender : public ListRow<Ref<PlayerActivityRankVO>> {
 public:
  RankRangeRender() : ListRow("GeneralActivity.RankRangeComp") {}

 private:
  void show(const Ref<PlayerActivityRankVO>& vo) override;
};

}  // namespace features::hall
