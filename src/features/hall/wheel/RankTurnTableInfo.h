#pragma once

#include "features/hall/HallPage.h"
#include "features/hall/wheel/RankTurnTableComp.h"

namespace features::hall {

/// The wheel with its button and its counts.
class RankTurnTableInfo : public View {
 public:
  /// `counted` follows every spin's answer, `settled` its end.
  RankTurnTableInfo(Ref<ActivityDetail> detail, Callback<> counted, Callback<> settled);
  void update();
  bool isSpinning() const { return _isSpinning; }

 private:
  void showTimeLeft(double left);
  void showRules();
  void spin();
  void drawn(const std::vector<int>& results);
  void present(const std::vector<RewardVO>& prizes);
  void settle();

  const HeldActivity _activity;
  const int _activityId;
  const Callback<> _counted, _settled;
  const Skin _skin{*this, "GeneralActivity.RankInfoComp"};
  const Ref<RankTurnTableComp> _ring = _skin.widget<RankTurnTableComp>("ring");
  Countdown _countdown;
  bool _isSpinning = false;
};

}  // namespace features::hall
