#pragma once

#include "features/hall/HallPage.h"
#include "features/hall/wheel/RankTurnTableComp.h"

namespace features::hall {

/// The wheel with its button and its counts. What a spin costs and brings is applied when the
/// highlight has stopped, or when the panel goes before that.
class RankTurnTableInfo : public View {
 public:
  /// `counted` follows every spin's answer.
  RankTurnTableInfo(Ref<ActivityDetail> detail, Callback<> counted);
  void update();
  void destroy() override;

 private:
  void showTimeLeft(double left);
  void showRules();
  void spin();
  void drawn(const std::vector<int>& results);
  void present(const std::vector<RewardVO>& prizes);
  void settle();

  const HeldActivity _activity;
  const int _activityId;
  const Callback<> _counted;
  const Skin _skin{*this, "GeneralActivity.RankInfoComp"};
  const Ref<RankTurnTableComp> _ring = _skin.widget<RankTurnTableComp>("ring");
  Countdown _countdown;
  bool _isSpinning = false;
};

}  // namespace features::hall
