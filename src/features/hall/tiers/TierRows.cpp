/*
 * Draws one tier per row and sends its claim. TierRow fills what the rows share and asks the
 * subclass for the title through titleOf, while AccmulateComp adds a progress bar after that. The
 * button is bound in build, and claim reads row() at the click, so no tier is fixed in the
 * binding.
 */
#include "features/hall/tiers/TierRows.h"

#include "game/state/Texts.h"
#include "game/state/activities/ActivityRequests.h"
#include "game/state/activities/ActivityTypes.h"
#include "game/widgets/bars/ProcessBar.h"
#include "game/widgets/goods/Cells.h"
#include "game/widgets/lists/RowParts.h"

namespace features::hall {

void TierRow::build() {
  skin().button("btn", {this, &TierRow::claim});
}

void TierRow::show(const ActivityTier& tier) {
  skin().text("info")->setText(titleOf(tier));
  rewardsIn(skin(), "rewards")->show(tier.rewards);
  showClaim(skin(), "btn", "giftState", tier.reached, tier.claimed);
}

void TierRow::claim() {
  ActivityRequests::claimTier(row().activityId, row().number);
}

std::string OnceChargeComp::titleOf(const ActivityTier& tier) const {
  return "单笔" + std::to_string(tier.from) + "~" + std::to_string(tier.to) + "元宝";
}

void AccmulateComp::show(const ActivityTier& tier) {
  TierRow::show(tier);
  // Progress beyond the goal is cut to it: 700 of 500 shows as 500 of 500. The bar's maximum is at
  // least 1, so a goal of 0 gives it no empty range.
  const int shown = std::min(tier.progress, tier.to);
  barIn(skin(), "processBar")->jumpTo(shown, std::max(1, tier.to));
  skin().text("process")->setText(outOf(shown, tier.to));
}

std::string AccmulateComp::titleOf(const ActivityTier& tier) const {
  const char* words = tier.activityType == ActivityType::CUMULATIVE_RECHARGE ? "累计充值"
                      : tier.activityType == ActivityType::CUMULATIVE_COST   ? "累计消费"
                                                                             : "";
  return words + std::to_string(tier.from) + "元宝";
}

std::string UpgradeActivityRender::titleOf(const ActivityTier& tier) const {
  constexpr int LevelText = 8508, PowerText = 8509;
  if (tier.kind == ActivityCondition::PLAYER_LEVEL) return textOf(LevelText, tier.from);
  return tier.kind == ActivityCondition::FIGHT_CAPCITY ? textOf(PowerText, tier.from) : "";
}

}  // namespace features::hall
