#pragma once

#include "game/Words.h"
#include "records/Activities.h"

namespace features::challenges {

/// The ten who have hurt the living boss most, and the player's own line.
class ActivityBossRankView : public View, public ICareData {
 public:
  static constexpr double panelWidth = 592;

  ActivityBossRankView();

  Ref<Clip> packBtn() const { return _skin.part("packBtn"); }
  /// Asks at once, and then every ten seconds.
  void startAutoRefresh();
  void stopAutoRefresh() { _refresh.stop(); }
  void updateData(const Topics& typeStack) override;

 private:
  static constexpr int RANK_COUNT = 10;

  void showRanking();
  void showEntry(const DamageRankInfo& entry, Skin::Path name, Skin::Path damage, Skin::Path share);

  Skin _skin{*this, "activity.bossRankView"};
  Countdown _refresh;
};

}  // namespace features::challenges
