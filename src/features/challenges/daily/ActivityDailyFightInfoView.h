#pragma once

#include "fight/replay/ITeamDmgUI.h"
#include "game/Words.h"

namespace features::challenges {

/// Lies over one wave of a challenge that pays by damage, and adds up the damage and its reward.
class ActivityDailyFightInfoView : public Window, public fight::ITeamDmgUI {
 public:
  ActivityDailyFightInfoView(int activityId, int teamType);

  int teamType() const override { return _teamType; }
  void newDamage(double dmg) override;

 private:
  void showTotal();

  Skin _skin{*this, "Activity.dailyFightInfoView"};
  const int _activityId, _teamType;
  double _total = 0;
};

}  // namespace features::challenges
