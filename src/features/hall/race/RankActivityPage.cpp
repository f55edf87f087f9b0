/*
 * Builds the page of a ranking activity: the condition kind picks the title and description, and
 * the tiers become list rows, each with its range of ranks and its rewards.
 */
#include "features/hall/race/RankActivityPage.h"

#include "game/state/Answer.h"
#include "game/widgets/goods/Cells.h"
#include "game/widgets/lists/Lists.h"

namespace features::hall {

void RankActivityPage::build() {
  constexpr int FirstDescText = 8510;
  const int kind = ActivityConditionUtil::kindOf(*activity());
  ActivityConditionUtil::setTitleByCondition(skin().part("title"), kind);
  // Race texts follow each other, so index 2 gives 8512; a kind without an index sets no
  // description.
  if (auto race = ActivityConditionUtil::raceIndex(kind))
    skin().label("descTF", FirstDescText + *race);
  _myRank = skin().widget<RankMyRankComp>("myRank", activity());
  listIn<RankRewardRender>(skin(), "list", 5)
      ->updateData(listOf(ActivityConditionUtil::tiersOf(*activity())));
}

void RankRewardRender::show(const ActivityTier& tier) {
  constexpr int RanksText = 8528;
  skin().text("rankTF")->setText(textOf(RanksText, tier.range()));
  rewardsIn(skin(), "rewards")->show(tier.rewards);
}

}  // namespace features::hall
