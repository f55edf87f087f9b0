#include "features/hall/wheel/NewTurnTableActivityView.h"

#include "game/state/Answer.h"
#include "net/commands/ActivityCmd.h"

namespace features::hall {

void NewTurnTableActivityView::build() {
  _ranking = skin().widget<RankTurnTableRank>("ranking", activity());
  _wheel = skin().widget<RankTurnTableInfo>(
      "wheel", activity(), Callback<>{_ranking.get(), &RankTurnTableRank::updateValue});
  update();
  request(ActivityCmd::LIST_ACTIVITY_RANK, activity()->activityId);
}

void NewTurnTableActivityView::update() {
  _wheel->update();
  _ranking->update();
}

}  // namespace features::hall
