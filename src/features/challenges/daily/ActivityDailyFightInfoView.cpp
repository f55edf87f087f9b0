/*
 * Keeps a running total of the damage in one fight and shows it with the reward it would earn. The
 * constructor writes the fixed round limit and a first total of zero; after that each newDamage
 * call adds to the total and redraws both texts.
 */
#include "features/challenges/daily/ActivityDailyFightInfoView.h"

#include "game/state/activities/ActivityUtil.h"
#include "game/widgets/Touches.h"

namespace features::challenges {

ActivityDailyFightInfoView::ActivityDailyFightInfoView(int activityId, int teamType)
    : _activityId(activityId), _teamType(teamType) {
  constexpr int RoundsText = 2009;
  letTouchesThrough(*this);
  updateAlign(Align::LEFT_MIDDLE);
  const auto row = LocalDataMgr::getCfg<DailyActivityConfig>(activityId);
  _skin.text("totalCountTxt")
      ->setText(textOf(RoundsText) + std::to_string(row ? row->maxRounds : 0));
  showTotal();
}

// Damage arrives as a negative number: -120 adds 120, while +50 adds nothing.
void ActivityDailyFightInfoView::newDamage(double dmg) {
  _total += std::max(-dmg, 0.0);  // who is healed takes no reward away
  showTotal();
}

void ActivityDailyFightInfoView::showTotal() {
  constexpr int DamageText = 2010, SilverText = 2011, WakanText = 2012;
  // Worked out afresh from the whole total, not summed hit by hit.
  const int reward = ActivityUtil::dailyActivityReward(_activityId, toInt32(_total));
  const int rewardText = _activityId == ActivityType::ACTIVITY_SLIVER ? SilverText : WakanText;
  _skin.text("damageTxt")->setText(textOf(DamageText) + Value(_total).text());
  _skin.text("rewardTxt")->setText(textOf(rewardText) + std::to_string(reward));
}

}  // namespace features::challenges
