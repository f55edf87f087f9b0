#pragma once

#include "game/widgets/lists/ListRow.h"
#include "records/Activities.h"

namespace features::challenges {

/// A row of the damage ranking; one that no entry took is empty.
class ActivityBossDamageRender : public ListRow<Ref<BossRankPlayer>> {
 public:
  explicit ActivityBossDamageRender(bool isSelfItem = false)
      : ListRow("activity.bossDamageItem"), _isSelfItem(isSelfItem) {}

 private:
  void build() override;
  void show(const Ref<BossRankPlayer>& entry) override;
  void showNothing() override { show(nullptr); }
  void showRank(int rank);
  void openLineup();

  const bool _isSelfItem;
};

}  // namespace features::challenges
