/*
 * Builds the activity pages that list tiers. Each build fills the head, through buildChargeHead or
 * by itself, and calls update, which reads the tiers from the activity afresh and hands them to
 * rows of the class given to the constructor. TotalPage extends update with the player's progress.
 */
#include "features/hall/tiers/TierPages.h"

#include "features/hall/tiers/TierRows.h"
#include "game/state/Answer.h"
#include "game/state/activities/ActivityUtil.h"
#include "game/state/shop/RechargeUtil.h"
#include "game/widgets/lists/Lists.h"

namespace features::hall {

void TierPage::update() {
  constexpr int Gap = 5;
  scrollerIn<VList>(skin(), "list", _rowClass, Gap)
      ->updateData(listOf(ActivityConditionUtil::tiersOf(*activity())));
}

void TierPage::buildChargeHead(int descText) {
  skin().label("desc", descText);
  skin().button("charge", [] { ChargeUtil::openChargeMainView(); });
  countDown("time", ActivityUtil::getCountDownTime(*activity()));
}

OnceChargeView::OnceChargeView(Ref<ActivityDetail> detail)
    : TierPage(std::move(detail), "Activity.OnceChargeView", classOf<OnceChargeComp>()) {}

void OnceChargeView::build() {
  constexpr int DescText = 8517;
  buildChargeHead(DescText);
  update();
}

TotalPage::TotalPage(Ref<ActivityDetail> detail, std::string skinName, int descText)
    : TierPage(std::move(detail), std::move(skinName), classOf<AccmulateComp>()),
      _descText(descText) {}

void TotalPage::build() {
  buildChargeHead(_descText);
  // Judged once, when the page is built; update does not look at closeTime again.
  skin().show("state", Managers::maintimes().time() > activity()->closeTime);
  update();
}

void TotalPage::update() {
  TierPage::update();
  skin().text("money")->setText(std::to_string(ActivityConditionUtil::progressOf(*activity())));
}

UpgradeActivityPage::UpgradeActivityPage(Ref<ActivityDetail> detail)
    : TierPage(std::move(detail), "GeneralActivity.UpgradePanel",
               classOf<UpgradeActivityRender>()) {}

void UpgradeActivityPage::build() {
  constexpr int LevelText = 8506, PowerText = 8507;
  const int kind = ActivityConditionUtil::kindOf(*activity());
  // The kind doubles as the frame number of the title, so only these two may reach gotoAndStop.
  // For another kind, title and description stay as the skin has them.
  if (kind == ActivityCondition::PLAYER_LEVEL || kind == ActivityCondition::FIGHT_CAPCITY) {
    skin().part("title")->gotoAndStop(kind);
    skin().label("descTF", kind == ActivityCondition::PLAYER_LEVEL ? LevelText : PowerText);
  }
  update();
  countDown("timeTF", activity()->endTime);
}

}  // namespace features::hall
