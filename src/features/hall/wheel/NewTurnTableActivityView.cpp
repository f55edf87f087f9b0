/*
 * Joins the wheel and the ranking on one page. A spin with results reports back twice: first to
 * showScore, when it is counted, then to update, when it has settled.
 */
#include "features/hall/wheel/NewTurnTableActivityView.h"

#include "game/state/Answer.h"
#include "net/commands/ActivityCmd.h"

namespace features::hall {

void NewTurnTableActivityView::build() {
  _ranking = skin().widget<RankTurnTableRank>("ranking", activity());
  _wheel = skin().widget<RankTurnTableInfo>("wheel", activity(),
                                            Callback<>{this, &NewTurnTableActivityView::showScore},
                                            Callback<>{this, &NewTurnTableActivityView::update});
  // Both widgets must exist by now, as update calls into each.
  update();
  request(ActivityCmd::LIST_ACTIVITY_RANK, activity()->activityId);
}

void NewTurnTableActivityView::showScore() {
  _ranking->updateValue();
  requestQuietly(ActivityCmd::LIST_ACTIVITY_RANK, activity()->activityId);  // it may have changed
}

void NewTurnTableActivityView::update() {
  _wheel->update();
  _ranking->update();
  // The wheel clears its spinning flag before it reports the end, so the gold held back during a
  // roll appears then.
  if (!_wheel->isSpinning()) _ranking->updateGold();  // it would tell what the wheel stops at
}

}  // namespace features::hall
