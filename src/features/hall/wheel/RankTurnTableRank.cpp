/*
 * Shows the player's rank, score and gold along with the list of ranked players. update redraws
 * rank, list and score from the activity and the stored ranking, while updateValue covers just the
 * score and whether a rank is shown. The gold has its own method, so the page can hold it back
 * while the wheel turns.
 */
#include "features/hall/wheel/RankTurnTableRank.h"

#include "features/hall/wheel/Wheel.h"
#include "game/state/Answer.h"
#include "game/state/Texts.h"
#include "game/state/activities/ActivityModel.h"
#include "game/state/player/PlayerAttributeKeys.h"
#include "game/state/player/UserModel.h"
#include "game/widgets/lists/Lists.h"

namespace features::hall {

RankTurnTableRank::RankTurnTableRank(Ref<ActivityDetail> detail) : _activity(std::move(detail)) {
  constexpr int RankText = 8559, ScoreText = 8560, GoldText = 8561;
  _skin.label("rankDescTF", RankText);
  _skin.label("valueDescTF", ScoreText);
  _skin.label("goldDescTF", GoldText);
  showScrollingText(_skin, "introduceTF", _activity()->introduce);
}

void RankTurnTableRank::update() {
  const Wheel wheel(*_activity());
  _skin.text("rankTF")->setText(wheel.rank);
  ActivityRanking ranking =
      ActivityModel::ins()->activityRankHash.getValue(_activity()->activityId);
  // Drops players from this local list, not from the stored ranking. With a least score of 100, a
  // score of 100 stays and 90 goes.
  std::erase_if(ranking, [&](const auto& vo) { return vo->value < wheel.leastRankedScore; });
  listIn<RankRangeRender>(_skin, "list", 0)->updateData(listOf(ranking));
  updateValue();
}

void RankTurnTableRank::updateValue() {
  const Ref<ActivityDetail> activity = _activity();
  // The same bound as for the list, so a player whose score has just reached it sees the rank
  // label at once.
  const bool isRanked = activity->value2 >= Wheel(*activity).leastRankedScore;
  _skin.show("rankTF", isRanked);
  _skin.show("noRank", !isRanked);
  _skin.text("valueTF")->setText(std::to_string(activity->value2));
}

void RankTurnTableRank::updateGold() {
  _skin.text("goldTF")->setText(heldText(PlayerAttributeKeys::GOLDEN));
}

void RankRangeRender::show(const Ref<PlayerActivityRankVO>& vo) {
  skin().text("nameTF")->setText(std::to_string(vo->rank) + ". " + vo->name);
  skin().text("valueTF")->setText(std::to_string(vo->value));
}

}  // namespace features::hall
