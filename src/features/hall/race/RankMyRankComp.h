#pragma once

#include "features/hall/HallPage.h"
#include "game/state/activities/ActivityConditionUtil.h"

namespace features::hall {

/// The player's place in a rank race. It counts down to the race's close, and from then on offers
/// the claim.
class RankMyRankComp : public View {
 public:
  explicit RankMyRankComp(Ref<ActivityDetail> detail);
  void update();

  /// "1天 01:01:01"
  static std::string timeText(double milliseconds);

 private:
  void beginRace();
  void beginClaiming();
  void showTime(const char* part, double left);
  std::optional<ActivityTier> ownTier() const;
  void showRanking();
  void preview();
  void claim();

  const HeldActivity _activity;
  const Skin _skin{*this, "GeneralActivity.MyRankComp"};
  Countdown _countdown;
};

}  // namespace features::hall
