/*
 * Shows the damage ranking from the model and, once startAutoRefresh is called, keeps asking for a
 * newer one. Requests and drawing are not tied together: an answer changes the model, and
 * updateData then redraws from it.
 */
#include "features/challenges/boss/ActivityBossRankView.h"

#include "features/challenges/boss/BossRules.h"
#include "game/state/Answer.h"
#include "game/state/activities/ActivityModel.h"
#include "net/commands/ActivityCmd.h"

namespace features::challenges {

ActivityBossRankView::ActivityBossRankView() {
  setTouchable(false);
  _skin.root()->setTouchable(false);
  // The refresh renews itself, so leaving the stage has to stop it.
  on(Event::RemovedFromStage, {this, &ActivityBossRankView::stopAutoRefresh});
  showRanking();
}

void ActivityBossRankView::startAutoRefresh() {
  constexpr double Period = 10000;
  request(ActivityCmd::GET_DAMAGE_RANK_LIST);
  // The countdown has no tick; its end calls this method again, which asks and sets the next
  // deadline.
  _refresh.start(Managers::maintimes().time() + Period, Countdown::Tick(),
                 {this, &ActivityBossRankView::startAutoRefresh});
}

void ActivityBossRankView::updateData(const Topics& typeStack) {
  if (typeStack.contains(UpdateType::UPDATE_ACTIVITY_DAMAGE_RANK_LIST)) showRanking();
}

void ActivityBossRankView::showRanking() {
  const auto entries = ActivityModel::ins()->damageRankInfo;
  // An empty list leaves the rows as they are. It also guards the calls of back() below.
  if (entries.empty()) return;
  for (int row = 1; row <= RANK_COUNT; ++row) {
    const std::string number = std::to_string(row), name = "nameTxt_" + number,
                      damage = "damageTxt_" + number, share = "silverTxt_" + number;
    // The last entry is the player's own and never fills a row. With four entries, rows 1 to 3
    // take entries 0 to 2, and row 4 is blank because 4 < 4 fails. An entry without a positive
    // rank leaves its row blank too.
    if (row < std::ssize(entries) && entries[row - 1]->rank > 0) {
      showEntry(*entries[row - 1], name, damage, share);
    } else {
      for (const std::string& part : {name, damage, share}) _skin.text(part)->setText("");
    }
  }
  _skin.text("myRankTxt")->setText(BossRules::rankText(entries.back()->rank));
  showEntry(*entries.back(), "myNameTxt", "myDamageTxt", "mySilverTxt");
}

/// The shares all have three decimals and stand at the right, so their points line up.
void ActivityBossRankView::showEntry(const DamageRankInfo& entry, Skin::Path name,
                                     Skin::Path damage, Skin::Path share) {
  _skin.text(name)->setText(entry.playerName);
  _skin.text(damage)->setText(std::to_string(entry.damage));
  // The share is measured against the boss's full hit points, not against the damage dealt so far.
  _skin.text(share)->setText(BossRules::shareText(entry.damage, ActivityModel::ins()->bossMaxHP));
}

}  // namespace features::challenges
