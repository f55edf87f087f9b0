/*
 * Shows a holiday's period, picture, goods and claim button, and counts down to its end. Building
 * fills the parts that stay as they are, then calls update, which sets the claimed mark alone and
 * so can run again later.
 */
#include "features/hall/tiers/HolidayActView.h"

#include "data/types/ResPath.h"
#include "game/state/Answer.h"
#include "game/state/activities/ActivityRequests.h"
#include "game/state/activities/ActivityUtil.h"
#include "game/state/goods/items/AllItemUtil.h"
#include "game/state/goods/rewards/RewardsUtil.h"
#include "game/widgets/goods/Cells.h"
#include "game/widgets/lists/Lists.h"

namespace features::hall {

void HolidayActView::build() {
  constexpr int PeriodText = 8504;
  const Ref<ActivityDetail> holiday = activity();
  skin()
      .text("limitTxt")
      ->setText(textOf(PeriodText, TimeFormater::format(holiday->startTime),
                       TimeFormater::format(holiday->endTime)));
  // The picture is optional: with an empty imgPath1 the skin keeps what imgTxt already shows.
  if (!holiday->imgPath1.empty())
    skin().image("imgTxt")->setSource(ResPath::UI_ACTIVITY_BMP_IMG + holiday->imgPath1 + ".img");
  listIn<HolidayActItemRender>(skin(), "positionTxt", 0)
      ->updateData(listOf(RewardsUtil::handlerRewards(holiday->rewards)));
  skin().button("getBtn", {this, &HolidayActView::claim});
  update();
  countDown("countDownTxt", holiday->endTime, {this, &HolidayActView::expire});
}

void HolidayActView::update() {
  skin().button("getBtn")->setSelected(ActivityUtil::giftIsGet(*activity()));
}

void HolidayActView::claim() {
  // A gift already claimed sends no request. The whole gift is one tier, hence the fixed number 1.
  if (!ActivityUtil::giftIsGet(*activity())) ActivityRequests::claimTier(activity()->activityId, 1);
}

void HolidayActView::expire() {
  skin().button("getBtn")->setEnabled(false);
}

void HolidayActItemRender::show(const RewardVO& goods) {
  goodsIn(skin(), "cell", goods);
  skin().text("nameTxt")->setHtmlText(AllItemUtil::getItemName(goods.type, goods.id));
  skin().text("descTxt")->setHtmlText(AllItemUtil::getItemDesc(goods.type, goods.id, goods.num));
}

}  // namespace features::hall
