/*
 * Lists what a sweep has won and, when either button closes it, opens the view of the bonus. The
 * bonus is kept as a member because it is needed only at that point, when the result passed to the
 * constructor may be gone.
 */
#include "features/campaign/rewards/LevelAtksRewardWin.h"

#include "features/campaign/CampaignParts.h"
#include "fight/results/LevelRewardItemBox.h"
#include "game/dialogs/DungeonOpenUtil.h"
#include "game/state/campaign/CampaignConfigs.h"
#include "game/state/rules/QuickGuideUtil.h"
#include "game/widgets/lists/Lists.h"

namespace features::campaign {

LevelAtksRewardWin::LevelAtksRewardWin(const SweepResult& sweep) : _bonus(sweep.bonus) {
  centreModal(*_skin.root());
  _skin.button("close", {this, &LevelAtksRewardWin::confirm});
  _skin.button("ok", {this, &LevelAtksRewardWin::confirm});
  showGains(sweep);
  showPlayerLevel(_skin);
}

void LevelAtksRewardWin::showGains(const SweepResult& sweep) {
  constexpr int Columns = 4, ColumnGap = 10, RowGap = 35;
  tilesIn<fight::LevelRewardItemBox>(_skin, "goods", Columns, ColumnGap, RowGap)
      ->updateData(listOf(sweep.gains));
  _skin.show("empty", sweep.gains.empty());
  _skin.text("exp")->setText(numberToText(sweep.exp));
  if (const auto stage = LocalDataMgr::getCfg<PointConfig>(sweep.pointId)) {
    // The row gives the amount for one fight in the sweep's mode, so 300 silver over 5 fights
    // shows 1500. Experience is shown as the result gives it. Without a row for the stage, both
    // texts stay as the skin has them.
    _skin.text("silver")->setText(std::to_string(stage->silver(sweep.mode) * sweep.fights));
    _skin.text("xianhun")->setText(std::to_string(stage->lingqi(sweep.mode) * sweep.fights));
  }
}

void LevelAtksRewardWin::confirm() {
  close();
  DungeonOpenUtil::openBonusRewardView(_bonus, [] { QuickGuideUtil::reopenLevelQuickGuideWin(); });
}

}  // namespace features::campaign
