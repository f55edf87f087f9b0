#pragma once

#include "features/hall/HallPage.h"
#include "features/hall/race/RankMyRankComp.h"
#include "game/state/activities/ActivityConditionUtil.h"
#include "game/widgets/lists/ListRow.h"

namespace features::hall {

/// A rank race: what each range of ranks earns, and where the player stands.
class RankActivityPage : public ActivityPage {
 public:
  explicit RankActivityPage(Ref<ActivityDetail> detail)
      : ActivityPage(std::move(detail), "GeneralActivity.RankActivityPanel", 2) {}
  void update() override { _myRank->update(); }

 private:
  void build() override;

  Ref<RankMyRankComp> _myRank;
};

class RankRewardRender : public ListRow<ActivityTier> {
 public:
  RankRewardRender() : ListRow("GeneralActivity.RankRewardComp") {}

 private:
  void show(const ActivityTier& tier) override;
};

}  // namespace features::hall
