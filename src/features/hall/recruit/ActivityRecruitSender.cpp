/*
 * Checks a draw on the client and sends the request only if it passes. A free draw must be due by
 * time; a gold draw must be affordable unless score covers it.
 */
#include "features/hall/recruit/ActivityRecruitSender.h"

#include "data/types/ConstantType.h"
#include "game/state/activities/ActivityDetailUtil.h"
#include "game/state/activities/ActivityRequests.h"
#include "game/state/player/PlayerAttributeKeys.h"
#include "game/state/rules/ErrorCodeUtil.h"

namespace features::hall {

bool ActivityRecruitSender::recruitSender(const Ref<ActivityDetail>& activity, int type) {
  if (type == FREE && !ActivityDetailUtil::isRecruitFreeTime(activity)) {
    TipsView::showTips("当前不是免费时间");
    return false;
  }
  const int price = constant(ConstantType::ACTIVITY_RECRUIT_GOLD);
  // A draw covered by score still goes out as GOLD, only without the check of the player's gold.
  const bool costsGold = type == GOLD && !ActivityDetailUtil::isRecruitFreeIntegral(activity);
  if (costsGold && !ErrorCodeUtil::handlerResourceError(PlayerAttributeKeys::GOLDEN, price))
    return false;
  ActivityRequests::recruit(activity->activityId, type == GOLD);
  return true;
}

}  // namespace features::hall
