#include "features/campaign/rewards/LevelAtksRewardWin.h"

#include "features/campaign/CampaignParts.h"
#include "features/campaign/CampaignRules.h"
#include "fight/results/LevelRewardItemBox.h"
#include "game/dialogs/DungeonOpenUtil.h"
#include "game/state/goods/rewards/RewardsUtil.h"
#include "game/widgets/lists/Lists.h"

namespace features::campaign {

LevelAtksRewardWin::LevelAtksRewardWin(int challenge, int level, int baseID) {
  centreModal(*_skin.root());
  _skin.button("close", {this, &LevelAtksRewardWin::confirm});
  _skin.button("ok", {this, &LevelAtksRewardWin::confirm});
  showGains(challenge, level, baseID);
  RewardsUtil::updateRewardsVoArrToModels(DungeonModel::ins()->rewardsVoArray);
  showPlayerLevel(_skin);
}

/// They are measured against the models, so this comes before the storing.
void LevelAtksRewardWin::showGains(int fights, int mode, int pointId) {
  constexpr int Columns = 4, ColumnGap = 10, RowGap = 35;
  const auto& rewards = DungeonModel::ins()->rewardsVoArray;
  const auto goods = RewardsUtil::getChangesRewardVO(rewards);
  tilesIn<fight::LevelRewardItemBox>(_skin, "goods", Columns, ColumnGap, RowGap)
      ->updateData(listOf(goods));
  _skin.show("empty", goods.empty());
  _skin.text("exp")->setText(numberToText(CampaignRules::expGainedBy(rewards)));
  if (const auto stage = LocalDataMgr::getCfg<PointConfig>(pointId)) {
    _skin.text("silver")->setText(std::to_string(stage->silver(mode) * fights));
    _skin.text("xianhun")->setText(std::to_string(stage->lingqi(mode) * fights));
  }
}

void LevelAtksRewardWin::confirm() {
  close();
  DungeonOpenUtil::openBonusRewardView({});
}

}  // namespace features::campaign
