/*
 * Decides when buttons of the main scene show, carry a dot or glitter. Each check() reads what the
 * models hold at that moment and remembers no answer of its own, so a change shows at the next
 * check.
 */
#include "home/buttons/SceneButtons.h"

#include "data/types/ConstantType.h"
#include "game/state/activities/DailyActUtil.h"
#include "game/state/goods/items/ItemModel.h"
#include "game/state/player/BackResUtil.h"
#include "game/state/rules/OpenLevelUtil.h"
#include "game/state/shop/RechargeModel.h"
#include "game/state/tasks/DailyTaskUtil.h"

namespace home {

void BravoActivityBtn::check() {
  setTipsVis(RedDots::hall());
  showEffect(DailyActUtil::dailyActShowEffect());
}

void GiftCenterBtn::check() {
  constexpr int RewardsWait = 70;
  showEffect(!ItemModel::instance()->getRewardHashArray().empty(), RewardsWait);
}

void GiftCenterBtn::effectShows(bool shows) {
  // Effect and icon take turns in the same place; without content there is no icon to switch.
  if (content()) Skin(content()).show("face.icon", !shows);
}

void BackResBtn::check() {
  setVisible(BackResUtil::canBuyBack());
  setTipsVis(visible());
}

void TaskBtn::check() {
  // Until the feature opens, dot and effect are left untouched.
  if (!OpenLevelUtil::isOpened(ConstantType::DAILY_TASK_OPEN_ID, false)) return;
  const bool isDue = DailyTaskUtil::hasTaskRewardGet();
  showEffect(isDue);
  // A claimable reward wins: with one to claim and another to earn, only the effect shows.
  setTipsVis(!isDue && DailyTaskUtil::hasTaskRewardNotGet());
}

void FirstChargeBtn::check() {
  const Ref<PlayerRecharge> recharges = RechargeModel::instance()->playerRecharge;
  setVisible(recharges && recharges->firstRecharge);
  showEffect(visible() && !OpenLevelUtil::isOpened(ConstantType::FIRST_CHARGE_ANT_MAX_LV, false));
}

}  // namespace home
