/*
 * Counts down to the next free tasks and offers new ones at once for gold. When the time runs out,
 * it asks the server for the tasks and begins the next countdown, so the cycle goes on while the
 * view lives.
 */
#include "features/alliance/buildings/tasks/AllianceTaskRefreshComp.h"

#include "data/tables/Configs.h"
#include "data/types/ConstantType.h"
#include "features/alliance/AllianceRequests.h"
#include "features/alliance/buildings/BuildingTexts.h"
#include "game/state/Answer.h"
#include "game/state/Texts.h"
#include "game/state/alliance/AllianceUtil.h"
#include "game/state/player/PlayerAttributeKeys.h"
#include "net/commands/AllianceCmd.h"

namespace features::alliance {

AllianceTaskRefreshComp::AllianceTaskRefreshComp() {
  constexpr int Explanation = 2554;
  _skin.label("descTF", Explanation);
  // Without a price in the table the cost text stays untouched, but the button still works.
  if (const auto price = LocalDataMgr::getCfg<KeyConfig>(ConstantType::ALLIANCE_REFRESH_TASK_GOLD))
    _skin.text("costTF")->setHtmlText(priceText(PlayerAttributeKeys::GOLDEN, price->val));
  _skin.button("refreshBtn", [] { requestFreshTasks(); });
  countDown();
}

void AllianceTaskRefreshComp::countDown() {
  constexpr int NewTasksIn = 2511;
  // Tasks are renewed on the same clock as the snap sale.
  _renewal.start(AllianceUtil::getSnapCountDownTime(), timeLeftIn(_skin.text("cdTF"), NewTasksIn),
                 {this, &AllianceTaskRefreshComp::renew});
}

void AllianceTaskRefreshComp::renew() {
  request(AllianceCmd::GET_PLAYER_ALLIANCE_TASKS);
  countDown();
}

}  // namespace features::alliance
