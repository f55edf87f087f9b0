/*
 * Shows the total damage of a finished challenge and the silver or wakan it earned, then leads
 * back to the previous scene. The static isOpen is true from construction until destroy, so other
 * code can ask for it without holding the window.
 */
#include "features/challenges/daily/ActivityResultView.h"

#include "game/state/activities/ActivityModel.h"
#include "game/state/activities/ActivityUtil.h"
#include "game/state/player/PlayerAttributeKeys.h"
#include "game/widgets/goods/Cells.h"

namespace features::challenges {

ActivityResultView::ActivityResultView(int activityId) {
  isOpen = true;
  centreModal(*_skin.root());
  _skin.button("closeBtn", {this, &ActivityResultView::leave});
  _skin.button("okBtn", {this, &ActivityResultView::leave});

  // The sign is dropped once here, since both the text and the reward need the amount.
  const double damage = std::abs(ActivityModel::ins()->dailyTotalDamage);
  _skin.text("damageTxt")->setText(Value(damage).text());

  const bool isSilver = activityId == ActivityType::ACTIVITY_SLIVER;
  _skin.show("silverMC", isSilver);
  _skin.show("wakanMC", !isSilver);
  // Both parts hold an icon and a value under the same names, so only the visible one is filled.
  const Skin reward = _skin.in(isSilver ? "silverMC" : "wakanMC");
  const int key = isSilver ? PlayerAttributeKeys::SILVER : PlayerAttributeKeys::LING_QI;
  goodsIn(reward, "icon", {ItemType::PROPERTY, key, 0});
  reward.text("valueTxt")
      ->setText(std::to_string(ActivityUtil::dailyActivityReward(activityId, toInt32(damage))));
}

void ActivityResultView::leave() {
  close();
  SceneMgr::instance().back();
}

void ActivityResultView::destroy() {
  isOpen = false;
  Window::destroy();
}

}  // namespace features::challenges
