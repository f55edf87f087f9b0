/*
 * Shows the boss ranking in two steps: the constructor requests it and leaves the own row empty,
 * and updateData fills everything once the model announces the list.
 */
#include "features/challenges/boss/ActivityBossDamageView.h"

#include "features/challenges/boss/BossRules.h"
#include "game/state/Answer.h"
#include "game/state/activities/ActivityModel.h"
#include "game/state/player/UserModel.h"
#include "net/commands/ActivityCmd.h"

namespace features::challenges {

ActivityBossDamageView::ActivityBossDamageView() {
  centreModal(*_skin.root());
  _skin.closeButton("closeBtn");
  _ownRow->setData({});
  request(ActivityCmd::LIST_RANK);
}

void ActivityBossDamageView::updateData(const Topics& typeStack) {
  if (!typeStack.contains(UpdateType::UPDATE_ACTIVITY_LIST_RANK)) return;
  // Splits the model's list into the rows and the player's own entry, found by player id; the
  // empty notice depends on the rows alone.
  BossRanking ranking =
      BossRules::ranking(ActivityModel::ins()->bossRankPlayer, UserModel::getIns()->playerId);
  _list->updateData(listOf(ranking.rows));
  _ownRow->setData(box(ranking.own));
  _skin.show("empty", ranking.rows.empty());
}

}  // namespace features::challenges
