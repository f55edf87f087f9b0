/*
 * Shows the score for the layer just cleared as a single reward, then leaves by the callback that
 * came with the scene data, or steps back a scene when there is none.
 */
#include "features/tower/TowerRewardView.h"

#include "game/state/Pages.h"
#include "game/widgets/goods/Cells.h"

namespace features::tower {

void TowerRewardView::build(const Value& sceneData) {
  constexpr int Cleared = 19017;
  const int score = TowerUtil::scoreAbove(run().layer - 1, run().type);
  _skin.text("info")->setHtmlText(textOf(Cleared, run().layer));
  rewardsIn(_skin, "rewards", {.centred = true})
      ->show(std::vector<RewardVO>{{ItemType::PROPERTY, PlayerAttributeKeys::TOWER_SCORE, score}});
  _skin.button("reward", [next = pages::towerReward.dataOf(sceneData).value_or(Callback<>())] {
    if (next) return next();
    SceneMgr::instance().back();
  });
}

}  // namespace features::tower
